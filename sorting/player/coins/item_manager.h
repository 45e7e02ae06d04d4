#pragma once
#include "engine/core/handlers.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "sorting/sorting.h"

namespace sorting {

struct PurseData {
    int gold = 0;
};
DESCRIBE(PurseData, gold)

/// The player's coins.
class ItemManager : public RecordManager<PurseData> {
public:
    ItemManager() : RecordManager("ItemManager") {}
    static ItemManager& Instance() { return DataManagerPool::Of<ItemManager>(); }

    int GetGoldCount() const { return data.gold; }
    /// Negative to spend: false when there aren't that many, and nothing changes.
    bool AddGoldCount(int amount);
    Handlers<> onChange;
};

}  // namespace sorting
