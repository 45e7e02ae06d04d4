#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the daily present: a wheel or nine cards.
void RegisterDayReward();

}  // namespace watersort
