#pragma once
#include "engine/ui/text.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/rewards/com_reward_data.h"

namespace watersort {

/// A card that shows one reward from a present: its picture, name and amount.
class GetGiftItem : public PooledItem {
public:
    void SetData(const ComRewardData& reward) {
        ShowItem(Get<Image>("imgIcon"), reward.RewardType);
        Get<Text>("texNum")->SetWords("X" + std::to_string(reward.RewardNum));
        Get<Text>("texGiftName")->SetWords(NameOfItem(reward.RewardType));
    }
};

}  // namespace watersort
