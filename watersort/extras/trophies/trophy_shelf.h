#pragma once
#include "watersort/player/rewards/collection.h"

namespace watersort {

/// A trophy for each month of the calendar; those that are still to be won are pale.
std::vector<CollectedYear> TrophyYears();

}  // namespace watersort
