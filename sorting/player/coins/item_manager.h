#pragma once
#include "common/items/item_manager.h"
#include "framework/data/data_manager_pool.h"
#include "sorting/sorting.h"

namespace sorting {

/// The player's items: his coins.
class ItemManager : public common::ItemManager {
public:
    static ItemManager& Instance() { return DataManagerPool::Of<ItemManager>(); }

    int GetGoldCount() const;
    /// Negative to spend: false when there aren't that many, and nothing changes.
    bool AddGoldCount(int amount);

private:
    void AddRewards(const Rewards& rewards) override;
    void ExpendReward(const Rewards& cost) override;
};

}  // namespace sorting
