#pragma once
#include "common/items/global_item_manager.h"
#include "framework/data/record_manager.h"
#include "framework/time/time_helper.h"

namespace common {

/// Keeps the items of a game on its player's device. A game lists it, or one derived from it that also reacts when
/// something is earned or spent:
///
///     DataManagerPool::Instance().Register<ItemManager>(std::string(gameName));
class ItemManager : public RecordManager<ItemManagerData>, public IItemManager {
public:
    ItemManager() : RecordManager("ItemManager") {}

    void UpdateDataCallBack(const std::string& text) override {
        RecordManager::UpdateDataCallBack(text);
        GlobalItemManager::Instance().Init(data, *this);
    }
    void OnSave() override {
        data.saveTimestamp = TimeHelper::ToTimestampLong(LocalNow());
        RecordManager::OnSave();
    }
};

}  // namespace common
