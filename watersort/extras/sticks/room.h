#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Balls on sticks in place of water.
void RegisterSticks();

}  // namespace watersort
