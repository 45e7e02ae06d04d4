#pragma once
#include <array>
#include <optional>
#include <string_view>
#include <type_traits>
#include <utility>

namespace engine {

/// An enumeration whose names stand in a table beside it, found by its own namespace:
///
///     enum class Direction { Left, Right };
///     constexpr NameTable<Direction, 2> NamesOf(Direction) { return {{{Direction::Left, "Left"}, ...}}; }
template <class Enum, size_t count>
using NameTable = std::array<std::pair<Enum, std::string_view>, count>;

template <class Enum>
concept Named = std::is_enum_v<Enum> && requires(Enum value) { NamesOf(value); };

template <Named Enum>
constexpr std::string_view ToName(Enum value) {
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
