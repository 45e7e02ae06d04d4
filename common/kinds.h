#pragma once

namespace common {

/// Tells templates which components this library has.
void RegisterCommonKinds();

}  // namespace common
