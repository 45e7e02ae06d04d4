#pragma once
#include "framework/tables/list_array.h"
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

}  // namespace watersort
