#pragma once

namespace sdk {

/// Installs the desktop as the platform and starts the SDK. Called once, before the framework starts.
void StartSdk();

}  // namespace sdk
