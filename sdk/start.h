#pragma once
#include <string>

namespace sdk {

/// Once, before the framework starts: the desktop as the platform, the bridge to it, and what the framework asks of
/// both.
void StartSdk();

/// What the platform says of this installation, for people: one fact a line.
std::string PlatformInfo();

}  // namespace sdk
