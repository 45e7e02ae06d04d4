#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

namespace watersort {

/// Table row: grades of levels that the calendar also uses once the player has reached `levelIndex`.
struct TrophyLevelDiffConfig {
    int ID = 0;
    int levelIndex = 0;
    int nomalDiffIndex = 0, maskDiffIndex = 0, mulDiffIndex = 0, fifDiffIndex = 0;  ///< grade for each kind of board

    int UniqueID() const { return ID; }
};
DESCRIBE(TrophyLevelDiffConfig, ID, levelIndex, nomalDiffIndex, maskDiffIndex, mulDiffIndex, fifDiffIndex)

}  // namespace watersort
