#pragma once
#include "watersort/watersort.h"

namespace watersort {

// The parts of the game. Each new screen, component, save manager and controller needs one line in registration.cpp.
// The rooms of extras/ list theirs in their room.cpp, and need one line for the whole room.

/// Called each time the player enters the game, before its scene is created.
void RegisterGame();
/// Called when the game starts. Controllers are initialised in the order of their registration.
void RegisterControllers();

}  // namespace watersort
