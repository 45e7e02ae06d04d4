#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The present of the day: a wheel or nine cards.
void RegisterDayReward();

}  // namespace watersort
