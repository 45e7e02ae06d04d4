#pragma once
#include "engine/core/containers.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"

#include <nlohmann/json.hpp>

#include <string>

namespace engine {

/// Members keep the order in which they were written.
using Json = nlohmann::ordered_json;

/// The whole text as JSON; none, and the reason with its line, when it is not.
std::optional<Json> ParseJson(std::string_view text, std::string* reason = nullptr);

// Records go to and from JSON by the names in their description. Reading, an unknown member is skipped, and one that is
// missing, null or of another type leaves the field as it is. Enumerations are numbers. A std::optional field tells
// "absent" from "empty": it is written only when it has a value.

template <class T>
void ToJson(const T& value, Json& json);
template <class T>
bool FromJson(const Json& json, T& value);

template <class T>
Json ToJson(const T& value) {
    Json json;
    ToJson(value, json);
    return json;
}

/// A record from its text; none when the text is no JSON object.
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
bool ReadMapKey(const std::string& text, std::string& key);
bool ReadMapKey(const std::string& text, int64_t& key);
bool ReadMapKey(const std::string& text, int& key);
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

template <class T>
bool FromJson(const Json& json, T& value) {
    if constexpr (Described<T>) {
        if (!json.is_object()) return false;
        ForEachField<T>([&](std::string_view name, auto field) {
            if (const auto found = json.find(std::string(name)); found != json.end()) FromJson(*found, value.*field);
        });
    } else if constexpr (detail::isOptional<T>) {
        typename T::value_type inner{};
        if (!FromJson(json, inner)) return false;
        value = std::move(inner);
    } else if constexpr (detail::isList<T>) {
        if (!json.is_array()) return false;
        value.clear();
        for (const Json& each : json) {
            typename T::value_type item{};
            FromJson(each, item);
            value.push_back(std::move(item));
        }
    } else if constexpr (detail::isMap<T>) {
        if (!json.is_object()) return false;
        value.clear();
        for (const auto& [text, each] : json.items())
            if (typename T::key_type key{}; detail::ReadMapKey(text, key)) FromJson(each, value[key]);
    } else if constexpr (std::is_same_v<T, bool>) {
        if (!json.is_boolean()) return false;
        value = json.get<bool>();
    } else if constexpr (std::is_enum_v<T>) {
        if (!json.is_number_integer()) return false;
        value = T(json.get<int64_t>());
    } else if constexpr (std::is_integral_v<T>) {
        if (!json.is_number_integer()) return false;
        const int64_t whole = json.get<int64_t>();
        if (!std::in_range<T>(whole)) return false;
        value = T(whole);
    } else if constexpr (std::is_floating_point_v<T>) {
        if (!json.is_number()) return false;
        value = json.get<T>();
    } else if constexpr (std::is_same_v<T, std::string>) {
        if (!json.is_string()) return false;
        value = json.get<std::string>();
    } else {
        static_assert(!sizeof(T), "this field type is not known to JSON");
    }
    return true;
}

}  // namespace engine
