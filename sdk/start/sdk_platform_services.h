#pragma once

namespace sdk {

/// From now on the framework's questions to the platform are answered here.
void FillPlatformServices();

}  // namespace sdk
