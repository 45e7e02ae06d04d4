#pragma once
#include "tools/levels/parking/plan.h"

namespace levels::courtyard {

/// Returns every rule that the yards break, and every difference from their plan.
std::vector<std::string> Check(const std::vector<LevelPlan>& levelPlans);

}  // namespace levels::courtyard
