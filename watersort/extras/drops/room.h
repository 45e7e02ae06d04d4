#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The last drops: boards that are nearly sorted.
void RegisterDrops();

}  // namespace watersort
