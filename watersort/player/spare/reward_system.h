#pragma once
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Draws the rewards of a feature and pays them.
class RewardSystem {
public:
    virtual ~RewardSystem() = default;

    virtual std::vector<ComRewardData> RefreshRewardDatas(int count) = 0;
    /// Returns the reward that the player gets if there is no other.
    virtual ComRewardData GetDefaultRewardData() const = 0;

    std::vector<ComRewardData> GetDefaultRewardList(int count) const {
        return std::vector<ComRewardData>(size_t(count), GetDefaultRewardData());
    }
    /// Pays the rewards in a list, or the default reward if the list is empty.
    void GetRewards(const std::vector<ComRewardData>& rewards, bool refreshesCoins, bool showsPopUp) const;
};

}  // namespace watersort
