#pragma once
#include "watersort/player/rewards/collection.h"

namespace watersort {

/// The pictures that the player has uncovered in the seasons.
std::vector<CollectedYear> PictureYears();

}  // namespace watersort
