#pragma once
#include "watersort/player/items/item_config.h"

namespace watersort {

/// Table row: a reward that can be on the daily wheel.
struct WheelEvAwardConfig {
    int AwardID = 0;
    ItemType itemType = ItemType::Coin;
    int num = 0;
    int level = 0;  ///< grade of the reward; a wheel has a fixed number of rewards of each grade
    int weight = 0;

    int UniqueID() const { return AwardID; }
};
DESCRIBE(WheelEvAwardConfig, AwardID, itemType, num, level, weight)

}  // namespace watersort
