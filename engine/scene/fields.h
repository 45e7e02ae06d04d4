#pragma once
#include "engine/core/containers.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/core/math.h"
#include "engine/core/ref.h"
#include "engine/core/strings.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine {

class Component;
class Object;

/// A value as written in a template: text, or a list of records written as elements.
struct FieldText {
    struct Record {
        std::map<std::string, std::string, std::less<>> fields;
    };
    std::string_view text;
    std::vector<Record> records;
    /// Returns the element of that name in the same template. Logs an error and returns nullptr if there is none.
    std::function<Object*(std::string_view name)> findElement;
};

/// Maps originals to their copies, so that references inside a copied tree point into the copy.
class CopyMap {
public:
    void Add(const Object& original, Object& copy) {
        places[&original] = pairs.size();
        pairs.push_back({&original, &copy});
    }
    /// Returns the copy, or the original itself if it was not copied.
    Object* Of(Object* original) const {
        const auto found = places.find(original);
        return found == places.end() ? original : pairs[found->second].second;
    }
    /// Every original with its copy, in order of the tree.
    const std::vector<std::pair<const Object*, Object*>>& Pairs() const { return pairs; }

private:
    std::vector<std::pair<const Object*, Object*>> pairs;
    std::unordered_map<const Object*, size_t> places;
};

/// Receives every field of a component, for the object page of the debug windows.
class FieldViewer {
public:
    virtual ~FieldViewer() = default;
    virtual void Show(std::string_view name, const std::string& value) = 0;
};

Component* FindComponent(Object& object, bool (*isKind)(Component&));

namespace detail {
template <class T>
constexpr bool isRef = false;
template <class T>
constexpr bool isRef<Ref<T>> = true;

template <class T>
T* AsElement(Object* object) {
    if constexpr (std::is_same_v<T, Object>)
        return object;
    else
        return object ? dynamic_cast<T*>(
                            FindComponent(*object, [](Component& c) { return dynamic_cast<T*>(&c) != nullptr; }))
                      : nullptr;
}
}  // namespace detail

/// Reads a value as written in templates: yes/no, numbers, #RRGGBB, "x y", names of an enumeration, the name of an
/// element for a reference, several of these separated by spaces for a list, elements for a list of records.
template <class T>
bool ReadField(const FieldText& from, T& value) {
    const auto take = [&](auto&& parsed) {
        if (parsed) value = T(*parsed);
        return bool(parsed);
    };
    if constexpr (std::is_same_v<T, bool>) {
        if (from.text != "yes" && from.text != "no") return false;
        value = from.text == "yes";
        return true;
    } else if constexpr (std::is_same_v<T, std::string>) {
        value = from.text;
        return true;
    } else if constexpr (std::is_same_v<T, Color>) {
        return take(Color::Parse(from.text));
    } else if constexpr (std::is_same_v<T, Vec2> || std::is_same_v<T, Vec3>) {
        const auto parts = Split(from.text, ' ');
        if (parts.size() != size_t(T::length())) return false;
        for (int i = 0; i < T::length(); ++i) {
            const auto number = ParseNumber<float>(parts[i]);
            if (!number) return false;
            value[i] = *number;
        }
        return true;
    } else if constexpr (std::is_enum_v<T>) {
        return take(FromName<T>(from.text));
    } else if constexpr (std::is_arithmetic_v<T>) {
        return take(ParseNumber<T>(from.text));
    } else if constexpr (detail::isRef<T>) {
        using Target = std::remove_pointer_t<decltype(value.Get())>;
        value = from.text.empty() ? nullptr : detail::AsElement<Target>(from.findElement(from.text));
        return from.text.empty() || value;
    } else if constexpr (detail::isList<T>) {
        using Item = typename T::value_type;
        value.clear();
        if constexpr (Described<Item>) {
            bool isUnderstood = true;
            for (const FieldText::Record& record : from.records) {
                Item& item = value.emplace_back();
                size_t count = 0;
                ForEachField<Item>([&](std::string_view name, auto field) {
                    if (const auto found = record.fields.find(name); found != record.fields.end())
                        count += ReadField(FieldText{found->second, {}, from.findElement}, item.*field);
                });
                isUnderstood = isUnderstood && count == record.fields.size();
            }
            return isUnderstood;
        } else {
            for (const std::string_view each : Split(from.text, ' '))
                if (!each.empty() && !ReadField(FieldText{each, {}, from.findElement}, value.emplace_back()))
                    return false;
        }
        return true;
    } else {
        static_assert(!sizeof(T), "templates cannot write this field type");
    }
}

template <class T>
void CopyField(const T& from, T& to, const CopyMap& copies) {
    if constexpr (detail::isRef<T>) {
        using Target = std::remove_pointer_t<decltype(from.Get())>;
        if constexpr (std::is_same_v<Target, Object>)
            to = copies.Of(from.Get());
        else if (Target* target = from.Get()) {
            Object* copy = copies.Of(&target->object);
            to = copy == &target->object ? target : detail::AsElement<Target>(copy);
        }
    } else if constexpr (detail::isList<T>) {
        to.resize(from.size());
        for (size_t i = 0; i < from.size(); ++i) {
            if constexpr (Described<typename T::value_type>)
                ForEachField<typename T::value_type>(
                    [&](std::string_view, auto field) { CopyField(from[i].*field, to[i].*field, copies); });
            else if constexpr (std::is_same_v<T, std::vector<bool>>)
                to[i] = from[i];
            else
                CopyField(from[i], to[i], copies);
        }
    } else {
        to = from;
    }
}

template <class T>
std::string FieldToText(const T& value) {
    if constexpr (std::is_same_v<T, bool>)
        return value ? "yes" : "no";
    else if constexpr (std::is_same_v<T, std::string>)
        return value;
    else if constexpr (std::is_same_v<T, Color>)
        return "#" + value.ToHex();
    else if constexpr (std::is_same_v<T, Vec2>)
        return ToText(value.x) + " " + ToText(value.y);
    else if constexpr (std::is_same_v<T, Vec3>)
        return ToText(value.x) + " " + ToText(value.y) + " " + ToText(value.z);
    else if constexpr (std::is_enum_v<T>)
        return std::string(ToName(value));
    else if constexpr (std::is_arithmetic_v<T>)
        return ToText(double(value));
    else if constexpr (detail::isRef<T>)
        return value ? "set" : "none";
    else
        return std::to_string(value.size()) + " entries";
}

}  // namespace engine
