#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the daily present, which is a wheel of rewards or nine cards. Called when the player enters the game.
void RegisterDayReward();

}  // namespace watersort
