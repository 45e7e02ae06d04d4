#pragma once
#include "common/common.h"
#include "engine/core/session.h"

namespace common {

/// Number of a level that opens instead of the game's first screen, for development.
struct StartLevelOverride : Single<StartLevelOverride> {
    int level = 0;
};

}  // namespace common
