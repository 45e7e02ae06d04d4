#pragma once
#include "watersort/levels/level_config.h"

#include <vector>

namespace levels {

/// Lets beginners, regulars and experts play the levels and prints how they fare, a line for each kind and grade.
void ReportRatings(const std::vector<watersort::LevelConfig>& rows);

}  // namespace levels
