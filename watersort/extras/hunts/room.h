#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the treasure hunts: one with three boxes, and one with a single box on the main path. Called when the
/// player enters the game.
void RegisterHunts();

}  // namespace watersort
