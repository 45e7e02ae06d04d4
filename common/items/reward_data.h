#pragma once
#include "common/common.h"
#include "engine/core/describe.h"

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace common {

/// So many of an item.
struct RewardData {
    int itemId = 0;
    int64_t itemCount = 0;
    int rewardOrder = 0;

    bool operator==(const RewardData&) const = default;
};
using Rewards = std::vector<RewardData>;

/// How the player earns more than the single reward.
enum class ReceiveMode { Normal, Video, Item };

struct ReceiveRewardData {
    Rewards singleRewards;
    int multi = 1;  ///< how many times he gets them in all
    ReceiveMode receiveMode = ReceiveMode::Normal;
    Rewards cost;  ///< in items
};

/// What a service that keeps the items itself answers to a change of them.
struct AssetChangeResponse {
    struct ItemNetData {
        int id = 0, number = 0;
    };
    struct AssetChangeDetail {
        std::vector<ItemNetData> costs, outputs;  ///< spent, and got for it
        std::vector<ItemNetData> finals;          ///< what the player has now
    };
    AssetChangeDetail ace;
};
DESCRIBE(AssetChangeResponse::ItemNetData, id, number)
DESCRIBE(AssetChangeResponse::AssetChangeDetail, costs, finals, outputs)
DESCRIBE(AssetChangeResponse, ace)

/// What each shop and purse knows by number, and the messages about them.
struct ItemConst {
    static constexpr int ItemId_Gold = 1000, ItemId_Diamond = 1001;

    static constexpr std::string_view ItemUI_RefreshStore = "ItemUI_RefreshStore",
                                      ItemUI_RefreshUserItem = "ItemUI_RefreshUserItem",
                                      Item_Change = "Item_ItemChange",  ///< item, how many came or went
        Item_Use = "Item_Use";                                          ///< item, how many

    /// "1000;50": fifty of item 1000. None, with a line, when that can't be understood.
    static std::optional<RewardData> GetRewardDataByStr(std::string_view text);
};

}  // namespace common
