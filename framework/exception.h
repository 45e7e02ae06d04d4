#pragma once
#include "framework/class_name.h"

#include <fmt/format.h>

#include <stdexcept>
#include <string>

namespace framework {

/// A service of the framework was used wrongly.
class GameFrameException : public std::runtime_error {
public:
    template <class... Values>
    explicit GameFrameException(fmt::format_string<Values...> text, Values&&... values)
        : std::runtime_error(fmt::format(text, std::forward<Values>(values)...)) {}
};

}  // namespace framework
