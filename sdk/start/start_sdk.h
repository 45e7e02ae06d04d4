#pragma once

namespace sdk {

/// Once, before the framework starts: the desktop becomes the platform, and the bridge to it begins its work.
void StartSdk();

}  // namespace sdk
