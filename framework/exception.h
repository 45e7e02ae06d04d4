#pragma once
#include "framework/class_name.h"

#include <fmt/format.h>

#include <stdexcept>
#include <string>

namespace framework {

/// Thrown when a service of the framework is used incorrectly.
class GameFrameException : public std::runtime_error {
public:
    template <class... Values>
    explicit GameFrameException(fmt::format_string<Values...> text, Values&&... values)
        : std::runtime_error(fmt::format(text, std::forward<Values>(values)...)) {}
};

}  // namespace framework
