#pragma once
#include "framework/tables/list_array_int.h"
#include "watersort/player/items/item_config.h"

#include <vector>

namespace watersort {

/// A set of rewards, of which some are drawn. Each is: kind, least amount, most amount, weight.
struct NormalAwardConfig {
    int AwardID = 0;
    std::vector<ListArrayInt> FreeAwards, ADAwards;  ///< without and with a rewarded video
    std::vector<int> BestAward;
    int BestTime = 0;  ///< 1: the best one is always among the free ones, 2: among those for a video

    int UniqueID() const { return AwardID; }
};
DESCRIBE(NormalAwardConfig, AwardID, FreeAwards, ADAwards, BestAward, BestTime)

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
