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

/// From now on BigNumExtension shows numbers in the units of the table. Each game does so as it starts.
void SetLargeNumUnits();

}  // namespace common
