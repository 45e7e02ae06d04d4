#pragma once
#include "tools/levels/watersort/plan.h"

#include <vector>

namespace levels {

/// Lets beginners, regulars and experts play the level and prints how many win.
void ReportLevel(const watersort::LevelConfig& row);

/// Prints the results for a whole table by kind and range of levels, as a Markdown table.
void ReportCurve(const std::vector<LevelPlan>& levelPlans, const watersort::LevelTable& table);

}  // namespace levels
