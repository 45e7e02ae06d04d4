#pragma once
#include "sorting/sorting.h"

namespace sorting {

// What the game consists of. Each new screen, component, save manager and controller is one line here.

/// Once, before the game is opened.
void RegisterGame();
/// With each start of the game, in the order in which they begin.
void RegisterControllers();

}  // namespace sorting
