#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A basket of props.
struct SpecialGiftConfig {
    int id = 0;
    std::vector<int> gift1, gift2, gift3;  ///< kind and amount
    int giftNum = 0;                       ///< how many of them are in it
    int GiftType = 0;                      ///< 1: for coins, 2: for a rewarded video
    int GiftPrice = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(SpecialGiftConfig, id, gift1, gift2, gift3, giftNum, GiftType, GiftPrice)

}  // namespace watersort
