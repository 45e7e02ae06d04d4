#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the races over a few levels and the championship. Called when the player enters the game.
void RegisterRaces();

}  // namespace watersort
