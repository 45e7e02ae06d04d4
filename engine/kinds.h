#pragma once

namespace engine {

/// Tells templates which elements and components the engine has.
void RegisterEngineKinds();

}  // namespace engine
