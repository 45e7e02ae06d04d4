#pragma once
#include <string>

namespace app {

/// Prints what the platform tells the games, such as its version and the server time, one item per line.
void PrintPlatformInfo(const std::string& dataFolder);

}  // namespace app
