#pragma once
#include "watersort/player/rewards/collection.h"

namespace watersort {

/// Returns the pictures that the player has uncovered in the seasons, grouped by year, the latest first.
std::vector<CollectedYear> PictureYears();

}  // namespace watersort
