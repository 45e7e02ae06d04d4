#pragma once

namespace engine {

/// Registers the engine's elements and components, so that templates can use them.
void RegisterEngineKinds();

}  // namespace engine
