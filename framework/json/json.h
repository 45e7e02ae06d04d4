/*
 * Converts values to text and back by choosing a branch for their type at compile time. Write and
 * Read call themselves for fields, elements and map entries, so nested records need no code of
 * their own. Reading has two stages: JsonData parses the text into a tree, and Read then fills a
 * default-constructed value from it. The branches of Write and Read mirror each other, so a change
 * to the form of a type must be made in both.
 */
#pragma once
#include "engine/core/containers.h"
#include "engine/core/describe.h"
#include "engine/core/strings.h"
#include "framework/exception.h"
#include "framework/json/json_data.h"

#include <charconv>
#include <concepts>

namespace framework::Tools {

/// Converts described records to the framework's own text format and back:
///
///     const std::string text = Tools::Json::ToJson(purse);
///     const std::optional<Purse> purse = Tools::Json::ToObject<Purse>(text);
class Json {
public:
    template <class T>
    static std::string ToJson(const T& value) {
        std::string text;
        Write(value, text);
        return text;
    }

    /// Converts a text to a T. Returns nullopt if the text can't be parsed, and throws if a value doesn't fit its
    /// field.
    template <class T>
    static std::optional<T> ToObject(std::string_view text) {
        const std::optional<JsonData> data = JsonData::Read(text);
        if (!data) return std::nullopt;
        // Value-initialised, so fields that the text doesn't mention keep the defaults of the
        // record.
        T value{};
        Read(*data, value);
        return value;
    }

private:
    /// The types of numbers that saves may contain. Old readers would lose the values of narrower and unsigned types.
    template <class T>
    static constexpr bool isNumber = std::same_as<T, int32_t> || std::same_as<T, int64_t> || std::floating_point<T>;

    template <class T>
    static void Write(const T& value, std::string& text) {
        if constexpr (Described<T>) {
            text += '{';
            // Empty before the first field and "," after it, so separators appear only between
            // fields.
            std::string_view comma;
            ForEachField<T>([&](std::string_view name, auto field) {
                text.append(comma).append("\"").append(name).append("\":");
                Write(value.*field, text);
                comma = ",";
            });
            text += '}';
        } else if constexpr (engine::detail::isList<T>) {
            static_assert(!engine::detail::isOptional<typename T::value_type>, "a list that is read has no gaps");
            text += '[';
            std::string_view comma;
            for (const auto& each : value) {
                text += comma;
                Write(each, text);
                comma = ",";
            }
            text += ']';
        } else if constexpr (engine::detail::isMap<T>) {
            text += '{';
            std::string_view comma;
            for (const auto& [key, each] : value) {
                // Skipped before the comma is written, so no gap remains: a = 1, b without a value
                // and c = 3 give {"a":1,"c":3}.
                if constexpr (engine::detail::isOptional<typename T::mapped_type>)
                    if (!each) continue;  // the reader expects a value for each key
                text += comma;
                if constexpr (std::same_as<typename T::key_type, std::string>) {
                    text += "\"" + Escape(key, true) + "\"";
                } else {
                    // Number keys are written without quotes, as in {5:"x"}. Standard JSON doesn't
                    // allow this, so other parsers may reject the text.
                    static_assert(isNumber<typename T::key_type>, "a key is a text or a number");
                    Write(key, text);
                }
                text += ':';
                Write(each, text);
                comma = ",";
            }
            text += '}';
        } else if constexpr (engine::detail::isOptional<T>) {
            if (value)
                Write(*value, text);
            else
                text += "null";
        } else if constexpr (std::same_as<T, std::string>) {
            text += "\"" + Escape(value, false) + "\"";
        } else if constexpr (std::same_as<T, bool>) {
            text += value ? "true" : "false";
        } else if constexpr (std::is_enum_v<T>) {
            // An enum becomes an object around its number: the value 2 is written as
            // {"value__":2}. Renaming an enumerator therefore doesn't affect saves, but
            // renumbering does.
            text += "{\"value__\":" + std::to_string(int64_t(value)) + "}";
        } else {
            static_assert(isNumber<T>, "a save keeps int32_t, int64_t, float and double");
            // Large enough for all types allowed here: an int64_t takes up to 20 characters and
            // the shortest exact form of a double up to 24. That form gives the same number again
            // when it is parsed, and doesn't depend on the locale.
            char buffer[32];
            text.append(buffer, std::to_chars(buffer, buffer + sizeof buffer, value).ptr);
        }
    }

    template <class T>
    static void Read(const JsonData& data, T& value) {
        if constexpr (Described<T>) {
            ForEachField<T>([&](std::string_view name, auto field) {
                // Goes by the fields of the record, not by the members of the text. A missing
                // member leaves its field unchanged, and an unknown one is ignored, so fields can
                // be added without making older saves unreadable.
                if (const JsonData* member = data.Get(name)) Read(*member, value.*field);
            });
        } else if constexpr (engine::detail::isList<T>) {
            // Drops elements that the record's defaults have put there; otherwise the ones read
            // would be added behind them.
            value.clear();
            for (const JsonData& each : data.values) {
                typename T::value_type item{};
                Read(each, item);
                value.push_back(std::move(item));
            }
        } else if constexpr (engine::detail::isMap<T>) {
            // Data without keys leave the map as it was, unlike a list, which is cleared in any
            // case.
            if (data.keys.empty()) return;
            value.clear();
            for (size_t i = 0; i < data.keys.size(); ++i) {
                typename T::key_type key{};
                // Wraps the key as a text value so that the branches for strings and numbers can
                // convert it: "7" becomes 7 for an int32_t key. A key that occurs twice is read
                // into the same element again.
                Read(JsonData{JsonData::Kind::String, data.keys[i]}, key);
                Read(data.values[i], value[key]);
            }
        } else if constexpr (engine::detail::isOptional<T>) {
            Read(data, value.emplace());
        } else if constexpr (std::same_as<T, std::string>) {
            value = data.text;
        } else if constexpr (std::same_as<T, bool>) {
            // Anything but "true", in upper or lower case, counts as false and doesn't throw.
            value = EqualsIgnoringCase(data.text, "true");
        } else if constexpr (std::is_enum_v<T>) {
            // Stays 0 if "value__" is missing. The number isn't compared with the enumerators, so
            // the result may be one that has no name.
            int64_t number = 0;
            if (const JsonData* member = data.Get("value__")) Read(*member, number);
            value = T(number);
        } else {
            static_assert(isNumber<T>, "a save keeps int32_t, int64_t, float and double");
            const std::optional<T> number = ParseNumber<T>(data.text);
            // Leaves ToObject by the exception, so the caller never receives a record that is only
            // partly filled.
            if (!number) throw GameFrameException("'{}' is not a valid number for this field", data.text);
            value = *number;
        }
    }
};

}  // namespace framework::Tools
