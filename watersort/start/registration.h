#pragma once
#include "watersort/watersort.h"

namespace watersort {

// The parts of the game. Each new screen, component, save manager and controller needs one line in registration.cpp.
// The rooms of extras/ list theirs in their room.cpp, and need one line for the whole room.

/// Registers the screens, components, tables, save managers and features of the game. Called each time the player
/// enters the game, before its scene is created.
void RegisterGame();
/// Registers the controllers, which are initialised in this order. Called when the game starts.
void RegisterControllers();

}  // namespace watersort
