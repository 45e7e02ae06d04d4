#pragma once
#include "watersort/player/rewards/collection.h"

namespace watersort {

/// Returns the trophies of all months of the calendar, the latest first. Those that aren't won yet are pale.
std::vector<CollectedYear> TrophyYears();

}  // namespace watersort
