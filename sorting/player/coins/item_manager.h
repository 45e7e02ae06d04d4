#pragma once
#include "common/items/item_manager.h"
#include "framework/data/data_manager_pool.h"
#include "sorting/sorting.h"

namespace sorting {

/// The player's items, which are only coins.
class ItemManager : public common::ItemManager {
public:
    static ItemManager& Instance() { return DataManagerPool::Of<ItemManager>(); }

    int GetGoldCount() const;
    /// Adds coins, or takes them if the amount is negative. Returns false and changes nothing if there are too few.
    bool AddGoldCount(int amount);

private:
    void AddRewards(const Rewards& rewards) override;
    void ExpendReward(const Rewards& cost) override;
};

}  // namespace sorting
