#pragma once
#include <string>

namespace sdk {

/// From now on a crash leaves the calls that led to it in that file.
void WriteCrashesTo(const std::string& path);

}  // namespace sdk
