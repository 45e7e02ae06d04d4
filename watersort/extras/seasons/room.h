#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the seasons, events whose levels uncover pictures. Called when the player enters the game.
void RegisterSeasons();

}  // namespace watersort
