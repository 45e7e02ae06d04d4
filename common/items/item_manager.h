#pragma once
#include "common/items/global_item_manager.h"
#include "framework/data/record_manager.h"
#include "framework/time/time_helper.h"

namespace common {

/// Saves a game's items on the device. A game registers this class, or a derived one that also reacts when something is
/// earned or spent:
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
    /// Changes the time stamp only if something else has changed. Otherwise quitting the game would be enough to make
    /// this save newer than the one on the player's other device.
    void OnSave() override {
        if (Tools::Json::ToJson(data) != stamped) {
            data.saveTimestamp = TimeHelper::ToTimestampLong(LocalNow());
            stamped = Tools::Json::ToJson(data);
        }
        SaveLocalData(stamped);
    }

private:
    std::string stamped;  ///< the record as JSON, as it was loaded or last saved
};

}  // namespace common
