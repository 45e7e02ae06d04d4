#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string_view>
#include <type_traits>
#include <utility>

namespace engine {

/// The names of an enumeration. A function NamesOf in the enumeration's own namespace returns them:
///
///     enum class Direction { Left, Right };
///     constexpr NameTable<Direction, 2> NamesOf(Direction) { return {{{Direction::Left, "Left"}, ...}}; }
template <class Enum, size_t count>
using NameTable = std::array<std::pair<Enum, std::string_view>, count>;

template <class Enum>
concept Named = std::is_enum_v<Enum> && requires(Enum value) { NamesOf(value); };

namespace detail {
/// Whether an enumerator has this value: the compiler then prints "space::Enum::Left", otherwise "(space::Enum)2".
template <auto value>
consteval bool IsEnumerator() {
    const std::string_view text = __PRETTY_FUNCTION__;
    return text.rfind("::") > text.rfind(')', text.size() - 2);
}

/// Whether the table names every enumerator. Checks one value more than it has names, to notice one added at the end.
template <class Enum, int64_t... steps>
consteval bool HasAllNames(std::integer_sequence<int64_t, steps...>) {
    constexpr auto names = NamesOf(Enum());
    constexpr auto first = int64_t(names[0].first);
    const auto isNamed = [&](Enum value) {
        for (const auto& [each, _] : names)
            if (each == value) return true;
        return false;
    };
    return ((!IsEnumerator<Enum(first + steps)>() || isNamed(Enum(first + steps))) && ...);
}
}  // namespace detail

template <Named Enum>
constexpr std::string_view ToName(Enum value) {
    constexpr std::make_integer_sequence<int64_t, NamesOf(Enum()).size() + 1> steps;
    static_assert(detail::HasAllNames<Enum>(steps), "the table of names lacks an enumerator");
    for (const auto& [each, name] : NamesOf(Enum()))
        if (each == value) return name;
    return {};
}

template <Named Enum>
constexpr std::optional<Enum> FromName(std::string_view text) {
    for (const auto& [value, name] : NamesOf(Enum()))
        if (name == text) return value;
    return std::nullopt;
}

}  // namespace engine
