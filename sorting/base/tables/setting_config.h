#pragma once
#include "common/tables/record.h"
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <vector>

namespace sorting {

/// Settings of the sorting game. content/sorting/tables/README.md explains each of them.
struct SettingConfig {
    int InsertCD = 240;  ///< seconds without an ad until the next one is due
    int EvaluateLevel = 0;
    std::vector<int> RewardLevelArr;
    int DefaultClosetID = 0, DefaultSceneID = 0;
    int InterstReward = 0;
    std::vector<int> RewardProgress;     ///< percent that 0, 1, 2 or 3 stars add to the progress towards the next skin
    std::vector<int> SettleRewardLevel;  ///< ids of the skins that the player wins for stars, in this order
    int TryoutLevel = 0;
    int OriginalPrice = 0, DiscountPrice = 0;
};
DESCRIBE(SettingConfig, InsertCD, EvaluateLevel, RewardLevelArr, DefaultClosetID, DefaultSceneID, InterstReward,
         RewardProgress, SettleRewardLevel, TryoutLevel, OriginalPrice, DiscountPrice)

/// Returns the settings of the sorting game, as in Setting().InsertCD.
inline const SettingConfig& Setting() { return RecordOf<SettingConfig>(); }

}  // namespace sorting
