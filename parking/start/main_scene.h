#pragma once
#include "parking/parking.h"

namespace parking {

/// The first object of the game. Everything else follows from it.
void BuildMainScene();
/// The courtyard.
void BuildLevelScene();

}  // namespace parking
