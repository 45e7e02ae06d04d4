#pragma once
#include "common/common.h"
#include "engine/core/describe.h"

#include <string>

namespace common {

/// A unit of large numbers.
struct LargeNumConfig {
    int mag = 0;  ///< digits
    std::string magName;

    int UniqueID() const { return mag; }
};
DESCRIBE(LargeNumConfig, mag, magName)

/// Makes BigNumExtension show numbers in the units of the table. Called at the start of each game.
void SetLargeNumUnits();

}  // namespace common
