#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// Table row: how the beads of a colour look on their stick, with ranges for random differences.
struct StickResConfig {
    int id = 0;
    std::vector<int> isLiveChangeCom, rAngleRange, rSizeRange;
    std::vector<int> rStickInsertRange, rStickInsertValue;          ///< for single beads, see VisibleStickParts
    std::vector<int> rStickInsertRange_com, rStickInsertValue_com;  ///< for a finished stick, see VisibleStickParts

    int UniqueID() const { return id; }
};
DESCRIBE(StickResConfig, id, isLiveChangeCom, rAngleRange, rSizeRange, rStickInsertRange, rStickInsertValue,
         rStickInsertRange_com, rStickInsertValue_com)

}  // namespace watersort
