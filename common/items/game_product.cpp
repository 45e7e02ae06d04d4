/*
 * Ties a product row to its item and a number of units, and decides whether the purchase can go
 * ahead. A bad row is logged on construction and leaves GameItem null, which CheckOrder() then
 * refuses.
 */
#include "common/items/game_product.h"

#include "framework/log/c_log.h"

namespace common {

GameProductBase::GameProductBase(const GameProductConfig& row, int count) : ProductConfig(row), ProductCount(count) {
    if (row.price.empty())
        CLog::Error(fmt::format("商品id {} 的价格为空", row.id));
    else if (!TableOf<GameItemConfig>().Find(row.itemId))
        CLog::Error(fmt::format("当前商品的道具id不存在 商品id: {} 道具Id: {}", row.id, row.itemId));
    else
        GameItem = GlobalItemManager::Instance().GetItem(row.itemId);
}

std::optional<RewardData> GameProductBase::Price() const {
    // A price of 50 with a ProductCount of 3 becomes 150.
    auto price = ItemConst::GetRewardDataByStr(ProductConfig.price);
    if (price) price->itemCount *= ProductCount;
    return price;
}

bool GameProductBase::CheckOrder() const {
    if (!GameItem || ProductCount < 1) return false;
    const GlobalItemManager& items = GlobalItemManager::Instance();
    // Only an exchange for items is checked against the player's counts.
    if (ProductConfig.getType == ProductBuyType::ItemExchange) {
        const auto price = Price();
        if (!price || !items.CheckItemCount(price->itemId, price->itemCount)) return false;
    } else if (ToName(ProductConfig.getType).empty()) {
        CLog::Error(fmt::format("商品没有支付方式 商品支付方式id: {}", int(ProductConfig.getType)));
        return false;
    }
    // Unlimited products start with 0 purchases stored, so the kind of limit must be tested before
    // the number.
    return ProductConfig.buyLimit == ProductRestrictType::None || items.GetProductLastBuyCount(ProductConfig.id) > 0;
}

}  // namespace common
