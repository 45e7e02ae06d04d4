#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the endless mode, in which new tubes replace completed ones.
void RegisterEndless();

}  // namespace watersort
