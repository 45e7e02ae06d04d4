#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the calendar, with a level for each day and a trophy for each month.
void RegisterTrophies();

}  // namespace watersort
