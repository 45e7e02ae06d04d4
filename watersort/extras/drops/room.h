#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the last drops: levels whose boards are nearly sorted.
void RegisterDrops();

}  // namespace watersort
