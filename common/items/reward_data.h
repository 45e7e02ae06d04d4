#pragma once
#include "common/common.h"
#include "engine/core/describe.h"

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace common {

/// An amount of an item.
struct RewardData {
    int itemId = 0;
    int64_t itemCount = 0;
    int rewardOrder = 0;

    bool operator==(const RewardData&) const = default;
};
using Rewards = std::vector<RewardData>;

/// How the player earns a multiplied reward.
enum class ReceiveMode { Normal, Video, Item };

struct ReceiveRewardData {
    Rewards singleRewards;
    int multi = 1;  ///< how many times the player gets the rewards in total
    ReceiveMode receiveMode = ReceiveMode::Normal;
    Rewards cost;  ///< items that the player pays with ReceiveMode::Item
};

/// Answer of a service that keeps the player's items itself: the changes and the new counts.
struct AssetChangeResponse {
    struct ItemNetData {
        int id = 0, number = 0;
    };
    struct AssetChangeDetail {
        std::vector<ItemNetData> costs, outputs;  ///< items spent, and items received for them
        std::vector<ItemNetData> finals;          ///< the player's counts after the change
    };
    AssetChangeDetail ace;
};
DESCRIBE(AssetChangeResponse::ItemNetData, id, number)
DESCRIBE(AssetChangeResponse::AssetChangeDetail, costs, finals, outputs)
DESCRIBE(AssetChangeResponse, ace)

/// Ids of common items, and messages about items.
struct ItemConst {
    static constexpr int ItemId_Gold = 1000, ItemId_Diamond = 1001;

    static constexpr std::string_view ItemUI_RefreshStore = "ItemUI_RefreshStore",
                                      ItemUI_RefreshUserItem = "ItemUI_RefreshUserItem",
                                      Item_Change = "Item_ItemChange",  ///< message data: item id, change of its count
        Item_Use = "Item_Use";                                          ///< message data: item id, used count

    /// Reads "1000;50" as 50 of item 1000. Returns nullopt and logs an error if the text is invalid.
    static std::optional<RewardData> GetRewardDataByStr(std::string_view text);
};

}  // namespace common
