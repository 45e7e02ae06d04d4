#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the bead garden, and the levels in which beads on sticks are sorted instead of water. Called when the
/// player enters the game.
void RegisterSticks();

}  // namespace watersort
