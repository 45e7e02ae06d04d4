#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the button on the home screen that opens games on web pages. Called when the player enters the game.
void RegisterWebGame();

}  // namespace watersort
