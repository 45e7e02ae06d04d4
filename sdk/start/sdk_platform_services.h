#pragma once

namespace sdk {

/// Makes the SDK answer the framework's questions to the platform.
void FillPlatformServices();

}  // namespace sdk
