#pragma once
#include "common/common.h"
#include "engine/core/describe.h"

#include <string>

namespace common {

/// Table row of a unit that abbreviates large numbers, such as K.
struct LargeNumConfig {
    int mag = 0;  ///< power of ten: 3 for thousands, 6 for millions
    std::string magName;

    int UniqueID() const { return mag; }
};
DESCRIBE(LargeNumConfig, mag, magName)

/// Makes BigNumExtension show numbers in the units of the table. Called at the start of each game.
void SetLargeNumUnits();

}  // namespace common
