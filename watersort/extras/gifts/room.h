#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the event in which some levels of the main path bring a gift. Called when the player enters the game.
void RegisterGifts();

}  // namespace watersort
