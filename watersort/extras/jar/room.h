#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the coin jar, which saves coins for the player. Called when the player enters the game.
void RegisterJar();

}  // namespace watersort
