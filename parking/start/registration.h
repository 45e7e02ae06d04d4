#pragma once
#include "parking/parking.h"

namespace parking {

/// Registers the screens, components, save managers and scenes of the game.
void RegisterGame();
void RegisterControllers();

}  // namespace parking
