#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the levels with beads on sticks instead of water.
void RegisterSticks();

}  // namespace watersort
