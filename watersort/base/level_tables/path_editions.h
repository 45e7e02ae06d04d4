#pragma once
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_tables.h"

namespace watersort {

/// Changes the standard path into one of the four editions that have no table of their own: D1 hides no colours, D2
/// allows more pours, D3 does both, and DS has beads on some levels. Returns false for all other editions.
bool ApplyEdition(LevelConfigType edition, LevelTable& path);

}  // namespace watersort
