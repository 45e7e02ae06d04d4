#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Runs in which completed tubes make room for new ones.
void RegisterEndless();

}  // namespace watersort
