#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// What testers can do to the running game, as buttons in the debug windows.
void AddTestFunctions();

}  // namespace sorting
