#pragma once

namespace common {

/// Registers the components of this library, so that templates can use them.
void RegisterCommonKinds();

}  // namespace common
