/*
 * Pays the rewards of a list in order; an empty list is replaced by one default reward.
 */
#include "watersort/player/spare/reward_system.h"

namespace watersort {

void RewardSystem::GetRewards(const std::vector<ComRewardData>& rewards, bool refreshesCoins, bool showsPopUp) const {
    for (const ComRewardData& reward : rewards.empty() ? GetDefaultRewardList(1) : rewards)
        reward.GetReward(refreshesCoins, showsPopUp);
}

}  // namespace watersort
