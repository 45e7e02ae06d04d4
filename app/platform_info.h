#pragma once
#include <string>

namespace app {

/// Writes what games would learn from the platform. Gives the exit code.
int PrintPlatformInfo(const std::string& dataFolder);

}  // namespace app
