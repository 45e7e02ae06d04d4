#pragma once
#include "parking/parking.h"

namespace parking {

/// Everything that the game brings along.
void RegisterGame();
void RegisterControllers();

}  // namespace parking
