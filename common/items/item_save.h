#pragma once
#include "common/common.h"
#include "engine/core/describe.h"

#include <cstdint>
#include <vector>

namespace common {

struct ItemUserData {
    static constexpr int expired = -999;

    int itemId = 0;
    int64_t itemCount = 0;
    int holdTime = 0;  ///< seconds for which the player still has the item; 0: forever
};
DESCRIBE(ItemUserData, itemId, itemCount, holdTime)

struct ProductUserData {
    int productId = 0;
    int buyCount = 0;  ///< purchases left
    int lastResetTime = 0;
};
DESCRIBE(ProductUserData, productId, buyCount, lastResetTime)

/// The saved items and purchases of a player.
struct ItemManagerData {
    int64_t saveTimestamp = -1;
    int lastExitDayOfYear = -1, lastExitYear = -1;  ///< when the daily purchases were last reset
    std::vector<ItemUserData> itemUserDatas;
    std::vector<ProductUserData> productUserDatas;
};
DESCRIBE(ItemManagerData, saveTimestamp, lastExitDayOfYear, lastExitYear, itemUserDatas, productUserDatas)

}  // namespace common
