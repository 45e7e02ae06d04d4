#pragma once
#include <string>

namespace sdk {

/// Makes crashes write their call stack to this file.
void WriteCrashesTo(const std::string& path);

}  // namespace sdk
