#pragma once
#include <string>

namespace app {

/// Writes what the games would learn from the platform, one fact a line.
void PrintPlatformInfo(const std::string& dataFolder);

}  // namespace app
