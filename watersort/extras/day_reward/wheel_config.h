#pragma once
#include "watersort/player/items/item_config.h"

namespace watersort {

/// A field of the daily wheel.
struct WheelEvAwardConfig {
    int AwardID = 0;
    ItemType itemType = ItemType::Coin;
    int num = 0;
    int level = 0;  ///< of the wheel that it can be on
    int weight = 0;

    int UniqueID() const { return AwardID; }
};
DESCRIBE(WheelEvAwardConfig, AwardID, itemType, num, level, weight)

}  // namespace watersort
