#pragma once
#include "engine/debug/driver.h"

#include <iosfwd>
#include <string_view>

namespace engine {

/// Runs a script with one command per line. "#" begins a comment:
///
///     tap btnSetting
///     run 0.5
///     expect sliderSpeed
///     picture settings.png
///
/// `help` lists the commands. Returns the exit code: 0 if every line was valid and successful.
int Drive(Driver& driver, std::istream& script, std::string_view name);

}  // namespace engine
