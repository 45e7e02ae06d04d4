#pragma once
#include "common/items/global_item_manager.h"

namespace common {

/// So many of a product on their way to the player. A shop derives from it when buying means more than paying.
class GameProductBase {
public:
    explicit GameProductBase(const GameProductConfig& row, int count = 1);
    virtual ~GameProductBase() = default;

    /// Whether it can be had now: it exists, can be paid and isn't sold out.
    virtual bool CheckOrder() const;
    /// False when the player doesn't get it.
    virtual bool Buy() { return CheckOrder() && GlobalItemManager::Instance().BuyProduct(*this); }

    /// The price in items of all of them; none, with a line, when the table has none.
    std::optional<RewardData> Price() const;

    const GameProductConfig& ProductConfig;
    const int ProductCount;
    Owned<ItemBase> GameItem;
};

}  // namespace common
