#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The present of the day: a wheel or three cards.
void RegisterDayReward();

}  // namespace watersort
