#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the treasure hunts: one with three boxes, and one for a box and its key on the path.
void RegisterHunts();

}  // namespace watersort
