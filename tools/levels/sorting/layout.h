#pragma once
#include "engine/core/random.h"
#include "tools/levels/sorting/closet.h"
#include "tools/levels/sorting/plan.h"

namespace levels::shed {

/// Returns an empty closet with random compartments. It has no rows if the random choice was not useful.
Closet LayOut(const LevelPlan& plan, engine::Random& random);

}  // namespace levels::shed
