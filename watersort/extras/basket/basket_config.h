#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// Table row: props that the gardener's basket can offer, and their price.
struct SpecialGiftConfig {
    int id = 0;
    std::vector<int> gift1, gift2, gift3;  ///< each holds the type and the amount of a prop
    int giftNum = 0;                       ///< how many of gift1 to gift3 are offered
    int GiftType = 0;                      ///< 1: for coins, 2: for a rewarded video
    int GiftPrice = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(SpecialGiftConfig, id, gift1, gift2, gift3, giftNum, GiftType, GiftPrice)

}  // namespace watersort
