#pragma once
#include "engine/core/ref.h"

#include <any>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace engine {

/// Arguments of any type, passed along with a message, a screen or a load, and read back by type or position:
///
///     Args args(levelId, "home", this);
///     const int id = args.Get<int>();          // the first int, or 0 if there is none
///     const auto from = args.Get<std::string>(1);
///
/// Strings are stored as std::string. A pointer to a Tracked object is stored as a weak reference: it can be read back
/// as the object's class or any of its base classes, and is null once the object is gone. An enumeration can't be read
/// as an int.
class Args {
public:
    Args() = default;
    template <class First, class... Rest>
        requires(!std::is_same_v<std::decay_t<First>, Args>)
    explicit Args(First&& first, Rest&&... rest) {
        Add(std::forward<First>(first));
        (Add(std::forward<Rest>(rest)), ...);
    }

    template <class Value>
    void Add(Value&& value) {
        using T = std::decay_t<Value>;
        if constexpr (std::is_same_v<T, std::nullptr_t>)
            values.emplace_back();
        else if constexpr (isTracked<T>)
            values.emplace_back(value ? std::any(Ref<Tracked>(value)) : std::any());
        else if constexpr (std::is_convertible_v<T, std::string_view>)
            values.emplace_back(std::string(std::string_view(value)));
        else
            values.emplace_back(std::forward<Value>(value));
    }

    size_t Count() const { return values.size(); }
    bool IsEmpty() const { return values.empty(); }

    /// Returns the first value of type T, or T() if there is none.
    template <class T>
    T Get() const {
        for (const std::any& value : values)
            if (const auto found = Read<T>(value)) return *found;
        return T();
    }

    /// Returns the value at that position, or T() if it is missing or empty. Throws if it has another type.
    template <class T>
    T Get(size_t place) const {
        if (place >= values.size() || !values[place].has_value()) return T();
        if (const auto found = Read<T>(values[place])) return *found;
        if constexpr (isTracked<T>)
            if (const auto* object = std::any_cast<Ref<Tracked>>(&values[place]); object && !*object) return nullptr;
        throw std::invalid_argument("argument " + std::to_string(place) + " has another type");
    }

private:
    template <class T>
    static constexpr bool isTracked =
        std::is_pointer_v<T> && std::is_base_of_v<Tracked, std::remove_cv_t<std::remove_pointer_t<T>>>;

    template <class T>
    static std::optional<T> Read(const std::any& value) {
        if constexpr (isTracked<T>) {
            const auto* object = std::any_cast<Ref<Tracked>>(&value);
            if (T found = object ? dynamic_cast<T>(object->Get()) : nullptr) return found;
            return std::nullopt;
        } else {
            const T* found = std::any_cast<T>(&value);
            return found ? std::optional<T>(*found) : std::nullopt;
        }
    }

    std::vector<std::any> values;
};

}  // namespace engine
