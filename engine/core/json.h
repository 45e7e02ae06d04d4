#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/json_node.h"

#include <nlohmann/json.hpp>

#include <string>

namespace engine {

/// Parses the whole text as JSON. Returns nullopt if it is invalid; `reason` then names the error and its line.
std::optional<Json> ParseJson(std::string_view text, std::string* reason = nullptr);

/// Converts a value or a record to JSON that FromJson can read. A std::optional field without a value is left out, to
/// tell "absent" from "empty".
template <class T>
void ToJson(const T& value, Json& json);

template <class T>
Json ToJson(const T& value) {
    Json json;
    ToJson(value, json);
    return json;
}

/// Reads a record from JSON text. Returns nullopt if the text is not a JSON object.
template <Described T>
std::optional<T> ReadRecord(std::string_view text, std::string* reason = nullptr) {
    const std::optional<Json> json = ParseJson(text, reason);
    T record;
    if (!json || !FromJson(*json, record)) return std::nullopt;
    return record;
}

namespace detail {
std::string MapKey(const std::string& key);
std::string MapKey(int64_t key);
}  // namespace detail

template <class T>
void ToJson(const T& value, Json& json) {
    if constexpr (Described<T>) {
        json = Json::object();
        ForEachField<T>([&](std::string_view name, auto field) {
            if constexpr (detail::isOptional<std::decay_t<decltype(value.*field)>>) {
                if (value.*field) ToJson(*(value.*field), json[std::string(name)]);
            } else {
                ToJson(value.*field, json[std::string(name)]);
            }
        });
    } else if constexpr (detail::isList<T>) {
        json = Json::array();
        for (const auto& each : value) ToJson(each, json.emplace_back());
    } else if constexpr (detail::isMap<T>) {
        json = Json::object();
        for (const auto& [key, each] : value) ToJson(each, json[detail::MapKey(key)]);
    } else if constexpr (std::is_enum_v<T>) {
        json = std::underlying_type_t<T>(value);
    } else {
        json = value;
    }
}

}  // namespace engine
