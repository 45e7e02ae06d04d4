#pragma once
#include "engine/core/console.h"

#include <exception>

namespace engine {

/// Makes a call and catches its exceptions. After one it logs the error with the given description and returns false:
///
///     Guarded([&] { component.Step(seconds); }, "a step of '{}'", component.object.name);
template <class Function, class... Values>
bool Guarded(const Function& call, fmt::format_string<const Values&...> what, const Values&... values) {
    try {
        call();
        return true;
    } catch (const std::exception& error) {
        Console::Write(Severity::Exception, fmt::format(what, values...) + " failed: " + error.what());
        return false;
    }
}

}  // namespace engine
