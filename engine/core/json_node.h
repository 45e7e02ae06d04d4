#pragma once
#include "engine/core/containers.h"
#include "engine/core/describe.h"

#include <nlohmann/json_fwd.hpp>

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

/// A JSON value. The members of objects keep the order in which they were written.
using Json = nlohmann::ordered_json;

/// A JSON value, for code that only reads records. This header doesn't include the JSON library, which takes longer to
/// compile than all of that code.
class JsonNode {
public:
    JsonNode(const Json& value) : value(&value) {}

    bool IsObject() const;
    bool IsList() const;
    /// Returns the number of elements of a list, or of members of an object.
    int Size() const;
    JsonNode operator[](int place) const;
    const std::string& Name(int place) const;
    std::optional<JsonNode> Find(std::string_view name) const;

    // Return false if the value has another type or is out of range.
    bool Read(bool& to) const;
    bool Read(int64_t& to) const;
    bool Read(uint64_t& to) const;
    bool Read(double& to) const;
    bool Read(std::string& to) const;

private:
    const Json* value;
};

/// Owns a parsed JSON text. Its nodes are valid only as long as it exists.
class JsonDocument {
public:
    /// Creates a document that contains only null.
    JsonDocument();
    JsonDocument(Json&& json);
    JsonNode Root() const { return *value; }

private:
    std::shared_ptr<const Json> value;
};

namespace detail {
bool ReadMapKey(const std::string& text, std::string& key);
bool ReadMapKey(const std::string& text, int64_t& key);
bool ReadMapKey(const std::string& text, int& key);
}  // namespace detail

/// Reads a record by the field names of its description. Unknown members are skipped. A member that is missing, null or
/// of another type leaves its field as it is. Enumerations are stored as numbers.
template <class T>
bool FromJson(JsonNode json, T& value) {
    if constexpr (Described<T>) {
        if (!json.IsObject()) return false;
        ForEachField<T>([&](std::string_view name, auto field) {
            if (const auto found = json.Find(name)) FromJson(*found, value.*field);
        });
    } else if constexpr (detail::isOptional<T>) {
        typename T::value_type inner{};
        if (!FromJson(json, inner)) return false;
        value = std::move(inner);
    } else if constexpr (detail::isList<T>) {
        if (!json.IsList()) return false;
        value.clear();
        for (int i = 0; i < json.Size(); ++i) {
            typename T::value_type item{};
            FromJson(json[i], item);
            value.push_back(std::move(item));
        }
    } else if constexpr (detail::isMap<T>) {
        if (!json.IsObject()) return false;
        value.clear();
        for (int i = 0; i < json.Size(); ++i)
            if (typename T::key_type key{}; detail::ReadMapKey(json.Name(i), key)) FromJson(json[i], value[key]);
    } else if constexpr (std::is_same_v<T, bool> || std::is_same_v<T, std::string>) {
        return json.Read(value);
    } else if constexpr (std::is_enum_v<T> || std::is_integral_v<T>) {
        std::conditional_t<std::is_same_v<T, uint64_t>, uint64_t, int64_t> whole = 0;
        if (!json.Read(whole)) return false;
        if constexpr (std::is_integral_v<T>)
            if (!std::in_range<T>(whole)) return false;
        value = T(whole);
    } else if constexpr (std::is_floating_point_v<T>) {
        double number = 0;
        if (!json.Read(number)) return false;
        value = T(number);
    } else {
        static_assert(!sizeof(T), "this field type is not known to JSON");
    }
    return true;
}

}  // namespace engine
