#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the gardener's basket, which offers props for coins or for a video. Called when the player enters the
/// game.
void RegisterBasket();

}  // namespace watersort
