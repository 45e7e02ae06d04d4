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
        stamped = Tools::Json::ToJson(data);
        GlobalItemManager::Instance().Init(data, *this);
    }
    /// A new time alone is no news: whoever merely quits would have newer coins than his other device.
    void OnSave() override {
        if (Tools::Json::ToJson(data) != stamped) {
            data.saveTimestamp = TimeHelper::ToTimestampLong(LocalNow());
            stamped = Tools::Json::ToJson(data);
        }
        SaveLocalData(stamped);
    }

private:
    std::string stamped;  ///< what was saved, as text
};

}  // namespace common
