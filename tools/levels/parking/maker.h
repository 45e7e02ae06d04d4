#pragma once
#include "tools/levels/parking/layout.h"

namespace levels::courtyard {

/// Returns the yard that fits the plan best, with its colours, or nullopt if there is none. The same seed gives the
/// same yard.
std::optional<Layout> Make(const LevelPlan& plan, int seed);

}  // namespace levels::courtyard
