#pragma once
#include "tools/levels/watersort/plan.h"

#include <vector>

namespace levels {

/// Lets beginners, regulars and experts play the level and prints how they fare.
void ReportLevel(const watersort::LevelConfig& row);

/// The same for a whole table, by kind of level and stretch of the way, as a table for people to read.
void ReportCurve(const std::vector<Wish>& wishes, const watersort::LevelTable& table);

}  // namespace levels
