#pragma once
#include "parking/parking.h"

namespace parking {

/// What testers can do to the running game, as buttons in the debug windows.
void AddTestFunctions();

}  // namespace parking
