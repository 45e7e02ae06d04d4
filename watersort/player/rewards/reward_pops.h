#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <deque>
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

/// A reward as GetTaskRewardUI shows it.
struct RewardGetPop {
    ItemType itemType = ItemType::Coin;
    int param01 = 0;  ///< how many; of a skin: its kind
    int param02 = 0;  ///< of a skin: the number of its pictures
    bool isNeedFlyAnim = false;
};

/// Rewards that wait to be shown, each in a window of its own, one after the other.
class RewardPops : public SingleClass<RewardPops> {
public:
    RewardPops();
    /// Nothing is shown in a build without that window.
    void Add(const RewardGetPop& pop);

private:
    /// The next one, if none is open.
    void ShowRewardPop();
    void OnScreenClosed(const Args* screen);
    std::deque<RewardGetPop> waiting;
};

}  // namespace watersort
