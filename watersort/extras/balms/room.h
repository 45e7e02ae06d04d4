#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the lip balm series, a few extra levels beside the main path. Called when the player enters the game.
void RegisterBalms();

}  // namespace watersort
