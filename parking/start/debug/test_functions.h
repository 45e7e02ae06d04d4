#pragma once
#include "parking/parking.h"

namespace parking {

/// Adds buttons to the debug windows by which testers can change the running game.
void AddTestFunctions();

}  // namespace parking
