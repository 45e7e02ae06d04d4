#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// The arguments with which GetTaskRewardUI shows a reward.
struct RewardGetPop {
    ItemType itemType = ItemType::Coin;
    int param01 = 0;  ///< the amount; for skins: the kind
    int param02 = 0;  ///< for skins: the number of the images
    bool isNeedFlyAnim = false;
};

/// The queue of rewards that are shown to the player, each in its own pop-up, the newest first.
class RewardPops : public SingleClass<RewardPops> {
public:
    RewardPops();
    /// Adds a reward to the queue. Does nothing if this build does not have the pop-up for it.
    void Add(const RewardGetPop& pop);

private:
    /// Shows the next reward, unless one is open.
    void ShowRewardPop();
    void OnScreenClosed(const Args* screen);
    std::vector<RewardGetPop> waiting;
};

}  // namespace watersort
