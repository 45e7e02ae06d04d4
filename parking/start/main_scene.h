#pragma once
#include "parking/parking.h"

namespace parking {

/// Creates the first object of the game, which starts everything else.
void BuildMainScene();
/// Creates the scene of the courtyard.
void BuildLevelScene();

}  // namespace parking
