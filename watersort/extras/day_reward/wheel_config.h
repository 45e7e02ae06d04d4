#pragma once
#include "watersort/player/items/item_config.h"

namespace watersort {

/// A reward that can be on a petal of the daily wheel.
struct WheelEvAwardConfig {
    int AwardID = 0;
    ItemType itemType = ItemType::Coin;
    int num = 0;
    int level = 0;  ///< its grade; a wheel has a fixed number of rewards of each
    int weight = 0;

    int UniqueID() const { return AwardID; }
};
DESCRIBE(WheelEvAwardConfig, AwardID, itemType, num, level, weight)

}  // namespace watersort
