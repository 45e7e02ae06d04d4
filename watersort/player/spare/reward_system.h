#pragma once
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Draws the rewards of one feature and hands them out.
class RewardSystem {
public:
    virtual ~RewardSystem() = default;

    virtual std::vector<ComRewardData> RefreshRewardDatas(int count) = 0;
    /// In place of one that is missing.
    virtual ComRewardData GetDefaultRewardData() const = 0;

    std::vector<ComRewardData> GetDefaultRewardList(int count) const {
        return std::vector<ComRewardData>(size_t(count), GetDefaultRewardData());
    }
    /// An empty list stands for the default reward.
    void GetRewards(const std::vector<ComRewardData>& rewards, bool refreshesCoins, bool showsPopUp) const;
};

}  // namespace watersort
