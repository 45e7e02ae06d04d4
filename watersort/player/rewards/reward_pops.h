#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// A reward as GetTaskRewardUI shows it.
struct RewardGetPop {
    ItemType itemType = ItemType::Coin;
    int param01 = 0;  ///< how many; of a skin: its kind
    int param02 = 0;  ///< of a skin: the number of its pictures
    bool isNeedFlyAnim = false;
};

/// Rewards that wait to be shown, each in a window of its own, the newest first.
class RewardPops : public SingleClass<RewardPops> {
public:
    RewardPops();
    /// Nothing is shown in a build without that window.
    void Add(const RewardGetPop& pop);

private:
    /// The next one, if none is open.
    void ShowRewardPop();
    void OnScreenClosed(const Args* screen);
    std::vector<RewardGetPop> waiting;
};

}  // namespace watersort
