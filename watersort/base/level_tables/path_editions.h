#pragma once
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_tables.h"

namespace watersort {

/// Four editions of the path have its boards with other rules, so they need no tables of their own: D1 hides no
/// colours, D2 allows more pours, D3 does both, and DS has beads on some levels. False for all that are tables.
bool ApplyEdition(LevelConfigType edition, LevelTable& path);

}  // namespace watersort
