#pragma once

namespace sdk {

/// Makes the framework use the SDK for everything that it needs from the platform, such as language, toasts and
/// reports.
void FillPlatformServices();

}  // namespace sdk
