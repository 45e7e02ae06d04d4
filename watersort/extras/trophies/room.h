#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the calendar, with a level for each day and a trophy for each month. Called when the player enters the
/// game.
void RegisterTrophies();

}  // namespace watersort
