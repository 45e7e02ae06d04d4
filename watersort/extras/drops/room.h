#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the last drops, a mode whose boards are nearly sorted. Called when the player enters the game.
void RegisterDrops();

}  // namespace watersort
