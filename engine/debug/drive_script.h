#pragma once
#include "engine/debug/driver.h"

#include <iosfwd>
#include <string_view>

namespace engine {

/// Plays what a person has written, one command a line, "#" begins a remark:
///
///     tap btnSetting
///     run 0.5
///     expect sliderSpeed
///     picture settings.png
///
/// `help` lists the commands. Gives the exit code: 0 when every line was understood and came true.
int Drive(Driver& driver, std::istream& script, std::string_view name);

}  // namespace engine
