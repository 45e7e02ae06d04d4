#pragma once
#include "sorting/sorting.h"

namespace sorting {

// The parts of the game. Each new screen, component, save manager and controller is one line here.

/// Called each time the game starts, before its scene is built.
void RegisterGame();
/// Called later at each start, once the tables are loaded. The controllers start in the order in which they are listed.
void RegisterControllers();

}  // namespace sorting
