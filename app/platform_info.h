#pragma once
#include <string>

namespace app {

/// Prints what the platform tells the games, one fact per line.
void PrintPlatformInfo(const std::string& dataFolder);

}  // namespace app
