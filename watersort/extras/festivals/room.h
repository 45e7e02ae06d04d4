#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// New Year and Valentine, with levels and presents of their own.
void RegisterFestivals();

}  // namespace watersort
