#pragma once
#include "common/start/start_level_override.h"
#include "watersort/watersort.h"

namespace watersort {

/// Opens the first screen for the player: a level for new players, otherwise the level in which the game was closed,
/// otherwise home.
void EnterGame();

}  // namespace watersort
