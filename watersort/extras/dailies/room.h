#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the flower of the day and the daily run, two modes with daily levels. Called when the player enters the
/// game.
void RegisterDailies();

}  // namespace watersort
