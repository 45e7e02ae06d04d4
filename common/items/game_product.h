#pragma once
#include "common/items/global_item_manager.h"

namespace common {

/// A purchase of `ProductCount` units of a product. A shop derives its own class if buying involves more than paying.
class GameProductBase {
public:
    explicit GameProductBase(const GameProductConfig& row, int count = 1);
    virtual ~GameProductBase() = default;

    /// Whether the purchase is possible: the item exists, the player can pay, and the product isn't sold out.
    virtual bool CheckOrder() const;
    /// Buys the product if CheckOrder() allows it. Returns false if the player doesn't get the product.
    virtual bool Buy() { return CheckOrder() && GlobalItemManager::Instance().BuyProduct(*this); }

    /// The total price in items. Returns nullopt and logs an error if the table has no valid price.
    std::optional<RewardData> Price() const;

    const GameProductConfig& ProductConfig;
    const int ProductCount;
    Owned<ItemBase> GameItem;
};

}  // namespace common
