#pragma once
#include "watersort/player/items/item_config.h"
#include "watersort/watersort.h"

namespace watersort {

/// A reward: coins, props or a skin.
struct ComRewardData {
    int RewardId = -1;  ///< for skins: the id, or a SkinType, from which a random skin that coins can buy is chosen
    ItemType RewardType = ItemType::Coin;
    int RewardNum = 0;
    bool isTaskFly = false;  ///< the reward of a task: the task's points fly to their counter when its pop-up closes

    bool operator==(const ComRewardData&) const = default;

    /// Returns what is actually paid: coins instead of a random skin, if the player has all of that kind.
    ComRewardData Payable() const;
    void GetReward(bool refreshesCoins = false, bool showsPopUp = false) const;
};

}  // namespace watersort
