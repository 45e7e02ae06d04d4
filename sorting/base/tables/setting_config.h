#pragma once
#include "common/tables/record.h"
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <vector>

namespace sorting {

/// The game's values; content/sorting/tables/README.md explains them.
struct SettingConfig {
    int InsertCD = 240;  ///< seconds without an ad until the next one is due
    int EvaluateLevel = 0;
    std::vector<int> RewardLevelArr;
    int DefaultClosetID = 0, DefaultSceneID = 0;
    int InterstReward = 0;
    std::vector<int> RewardProgress;     ///< progress towards the next dress in percent, by stars
    std::vector<int> SettleRewardLevel;  ///< the dresses in the order in which they are won
    int TryoutLevel = 0;
    int OriginalPrice = 0, DiscountPrice = 0;
};
DESCRIBE(SettingConfig, InsertCD, EvaluateLevel, RewardLevelArr, DefaultClosetID, DefaultSceneID, InterstReward,
         RewardProgress, SettleRewardLevel, TryoutLevel, OriginalPrice, DiscountPrice)

/// Setting().InsertCD
inline const SettingConfig& Setting() { return RecordOf<SettingConfig>(); }

}  // namespace sorting
