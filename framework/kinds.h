#pragma once

namespace framework {

/// Tells templates which components the framework has.
void RegisterFrameworkKinds();

}  // namespace framework
