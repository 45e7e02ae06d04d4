#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

namespace watersort {

/// What each event of the numbered path saves: its stretch of levels, and whether it runs.
struct ActivityLevelDataBase {
    int startLevelIndex = 0, endLevelIndex = 0;  ///< 0: the player has had none yet, and the settings say where it lies
    bool isInActivity = false;
};
DESCRIBE(ActivityLevelDataBase, startLevelIndex, endLevelIndex, isInActivity)

}  // namespace watersort
