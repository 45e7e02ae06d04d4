#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

namespace watersort {

/// The hardest grade of the calendar's levels from a level of the player's on.
struct TrophyLevelDiffConfig {
    int ID = 0;
    int levelIndex = 0;
    int nomalDiffIndex = 0, maskDiffIndex = 0, mulDiffIndex = 0, fifDiffIndex = 0;  ///< by the kind of board

    int UniqueID() const { return ID; }
};
DESCRIBE(TrophyLevelDiffConfig, ID, levelIndex, nomalDiffIndex, maskDiffIndex, mulDiffIndex, fifDiffIndex)

}  // namespace watersort
