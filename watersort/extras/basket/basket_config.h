#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A possible content of the gardener's basket.
struct SpecialGiftConfig {
    int id = 0;
    std::vector<int> gift1, gift2, gift3;  ///< type and amount of a prop
    int giftNum = 0;                       ///< how many of these gifts are in the basket
    int GiftType = 0;                      ///< 1: for coins, 2: for a rewarded video
    int GiftPrice = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(SpecialGiftConfig, id, gift1, gift2, gift3, giftNum, GiftType, GiftPrice)

}  // namespace watersort
