#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// A hunt with three boxes, or one for box and key on the path.
void RegisterHunts();

}  // namespace watersort
