#pragma once
namespace sdk {

/// Once, before the framework starts: the desktop as the platform, the bridge to it, and what the framework asks of
/// both.
void StartSdk();

}  // namespace sdk
