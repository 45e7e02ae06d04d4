#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// Adds buttons to the debug windows with which testers change the running game.
void AddTestFunctions();

}  // namespace sorting
