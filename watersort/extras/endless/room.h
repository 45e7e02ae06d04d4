#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the endless mode, in which new tubes replace completed ones. Called when the player enters the game.
void RegisterEndless();

}  // namespace watersort
