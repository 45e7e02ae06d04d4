#pragma once
#include "framework/tables/list_array.h"
#include "watersort/player/items/item_config.h"

#include <vector>

namespace watersort {

/// A set of rewards, of which some are drawn. Each reward is {kind, least amount, most amount, weight}.
struct NormalAwardConfig {
    int AwardID = 0;
    std::vector<ListArrayInt> FreeAwards, ADAwards;  ///< rewards without and with a rewarded video
    std::vector<int> BestAward;
    int BestTime = 0;  ///< BestAward is always among the free rewards (1) or those for a video (2)

    int UniqueID() const { return AwardID; }
};
DESCRIBE(NormalAwardConfig, AwardID, FreeAwards, ADAwards, BestAward, BestTime)

}  // namespace watersort
