#pragma once
#include "engine/core/enum_names.h"

namespace engine {

namespace detail {
template <auto value>
consteval std::string_view NameInCode() {
    std::string_view text = __PRETTY_FUNCTION__;
    text.remove_suffix(1);
    return text.substr(text.rfind(':') + 1);
}

template <class Enum, int... numbers>
consteval auto NamesInCode(std::integer_sequence<int, numbers...>) {
    NameTable<Enum, (size_t(IsEnumerator<Enum(numbers)>()) + ...)> names;
    auto next = names.begin();
    const auto add = [&](Enum value, std::string_view name, bool isThere) {
        if (isThere) *next++ = {value, name};
    };
    (add(Enum(numbers), NameInCode<Enum(numbers)>(), IsEnumerator<Enum(numbers)>()), ...);
    return names;
}
}  // namespace detail

/// Returns the names of an enumeration as they are spelled in the code, for values from 0 to 63. Not for names that
/// files contain, as those could no longer be renamed:
///
///     enum class Direction { Left = 0, Right = 1 };
///     constexpr auto NamesOf(Direction) { return NamesInCode<Direction>(); }
template <class Enum>
consteval auto NamesInCode() {
    return detail::NamesInCode<Enum>(std::make_integer_sequence<int, 64>());
}

}  // namespace engine
