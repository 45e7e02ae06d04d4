#pragma once
#include "common/start/first_level.h"
#include "watersort/watersort.h"

namespace watersort {

/// Opens what the player sees first: his first level when he is new, the level in which the game was closed, or home.
void EnterGame();

}  // namespace watersort
