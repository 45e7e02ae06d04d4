#pragma once

namespace framework {

/// Registers the framework's components for use in templates.
void RegisterFrameworkKinds();

}  // namespace framework
