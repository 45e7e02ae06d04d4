#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

namespace watersort {

/// The data that each event of the numbered path saves: its levels, and whether it is running.
struct ActivityLevelDataBase {
    int startLevelIndex = 0, endLevelIndex = 0;  ///< 0: there was no event yet; the settings contain the first level
    bool isInActivity = false;
};
DESCRIBE(ActivityLevelDataBase, startLevelIndex, endLevelIndex, isInActivity)

}  // namespace watersort
