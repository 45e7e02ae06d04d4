#pragma once
#include "watersort/player/items/item_config.h"
#include "watersort/watersort.h"

namespace watersort {

/// Something that is won. It hands itself out.
struct ComRewardData {
    int RewardId = -1;  ///< of a skin: its number, or a kind of skins, of which one that coins can buy is drawn
    ItemType RewardType = ItemType::Coin;
    int RewardNum = 0;
    bool isTaskFly = false;  ///< points of a task fly off as it is shown

    bool operator==(const ComRewardData&) const = default;

    /// What it comes to at the moment: a player who has every skin gets coins.
    ComRewardData Payable() const;
    void GetReward(bool refreshesCoins = false, bool showsPopUp = false) const;
};

}  // namespace watersort
