#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The flower of the day, and the older daily run.
void RegisterDailies();

}  // namespace watersort
