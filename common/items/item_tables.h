#pragma once
#include "common/tables/table.h"
#include "engine/core/enum_names.h"
#include "framework/language/lang_module.h"
#include "framework/tools/random_helper.h"

#include <string>
#include <vector>

namespace common {

/// Table row of an item.
struct GameItemConfig {
    int id = 0;
    int type1 = 0, type2 = 0;  ///< an ItemType, and a VirtualItem or PackageItem
    std::string icon;
    int quality = 0;
    Lang name, detail;
    std::string item_game;  ///< the game that it belongs to, for the statistics
    int paramInt = 0;       ///< for a package: its packageId
    std::string paramString;
    int activeParam = 0;
    std::string useParam1, useParam2, useParam3;
    int effectHours = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(GameItemConfig, id, type1, type2, icon, quality, name, detail, item_game, paramInt, paramString, activeParam,
         useParam1, useParam2, useParam3, effectHours)

/// Table row of a part of a package's content: a number of draws from a group of rewards.
struct GamePackageConfig {
    int packageRewardId = 0, packageId = 0;
    int rewardId = 0;
    int rewardRandom = 0;  ///< probability of these draws, in ten-thousandths
    int rewardItemCount = 0;

    int UniqueID() const { return packageRewardId; }
};
DESCRIBE(GamePackageConfig, packageRewardId, packageId, rewardId, rewardRandom, rewardItemCount)

/// Table row of a reward that can be drawn from a group.
struct GameRewardConfig {
    int rewardItemId = 0, rewardId = 0;
    int itemId = 0, itemCountMin = 0, itemCountMax = 0;
    int weight = 0;
    int rewardOrder = 0;

    int UniqueID() const { return rewardItemId; }
};
DESCRIBE(GameRewardConfig, rewardItemId, rewardId, itemId, itemCountMin, itemCountMax, weight, rewardOrder)

enum class ProductBuyType { Ad, ItemExchange, Purchasing };
constexpr NameTable<ProductBuyType, 3> NamesOf(ProductBuyType) {
    return {{{ProductBuyType::Ad, "Ad"},
             {ProductBuyType::ItemExchange, "ItemExchange"},
             {ProductBuyType::Purchasing, "Purchasing"}}};
}
enum class ProductRestrictType { None, Daily, Forever };
constexpr NameTable<ProductRestrictType, 3> NamesOf(ProductRestrictType) {
    return {{{ProductRestrictType::None, "None"},
             {ProductRestrictType::Daily, "Daily"},
             {ProductRestrictType::Forever, "Forever"}}};
}

/// Table row of a product that a shop sells.
struct GameProductConfig {
    int id = 0;
    int storeType = 0;
    Lang name, detail;
    std::string icon;
    int itemId = 0, itemCount = 0;
    ProductBuyType getType = ProductBuyType::Ad;
    std::string price;  ///< for ItemExchange: "item;count"
    int videoBtnId = 0;
    ProductRestrictType buyLimit = ProductRestrictType::None;
    int buyLimitParam = 0;  ///< number of purchases, per day or in total

    int UniqueID() const { return id; }
};
DESCRIBE(GameProductConfig, id, storeType, name, detail, icon, itemId, itemCount, getType, price, videoBtnId, buyLimit,
         buyLimitParam)

/// A reward with its weight in a draw.
struct RewardRangeData : RandomObject {
    const GameRewardConfig* RewardConfig = nullptr;
};

/// A product with its weight in a draw, for shops that offer only some.
struct GameProductWeight : RandomObject {
    const GameProductConfig* config = nullptr;
};

/// Looks up the contents of packages and groups of rewards.
class ItemConfigMgr {
public:
    static std::vector<const GamePackageConfig*> GetPackageRewards(int packageId);
    static std::vector<RewardRangeData> GetRewardItemRanges(int rewardId);
};

}  // namespace common
