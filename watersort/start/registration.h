#pragma once
#include "watersort/watersort.h"

namespace watersort {

// What the game consists of. Each new screen, component, save manager and controller is one line here; a room of
// extras/ lists its own in its room.cpp and is one line here as a whole.

/// Once, before the game is opened.
void RegisterGame();
/// With each start of the game, in the order in which they begin.
void RegisterControllers();

}  // namespace watersort
