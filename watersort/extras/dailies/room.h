#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the flower of the day and the daily run.
void RegisterDailies();

}  // namespace watersort
