#pragma once
#include "sorting/sorting.h"

namespace sorting {

// The parts of the game. Each new screen, component, save manager and controller is one line here.

/// Registers the game's screens, components, save managers and scene. Called at each start, before the scene is built.
void RegisterGame();
/// Registers the game's controllers, which start in the order in which they are listed. Called at each start, once the
/// tables are loaded.
void RegisterControllers();

}  // namespace sorting
