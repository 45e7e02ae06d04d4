#include "parking/player/record/user_data.h"

#include "common/items/global_item_manager.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/global_data.h"
#include "parking/base/reports/game_reports.h"
#include "parking/global_event_type.h"
#include "sdk/services/app_info_manager.h"

namespace parking {

namespace {
constexpr SavedVariable<int> isGoldShared{"PYT_FirstSyncGold", -1};
constexpr SavedVariable<int> oldMoney{"PYT_Money", -1};
}  // namespace

void UserDataManager::UpdateDataCallBack(const std::string& text) {
    RecordManager::UpdateDataCallBack(text);
    TakeCommonGold(text.empty());
}

/// Gold of the first editions, when each game had a purse of its own, becomes that of all games; once.
void UserDataManager::TakeCommonGold(bool isNew) {
    if (!isNew && isGoldShared.Get() != 1 && !AppInfoManager::IsInstallVersion()) GlobalData::CommonGold.Set(data.gold);
    isGoldShared.Set(1);
    if (oldMoney.Get() >= 0) {
        GlobalData::CommonGold.Set(oldMoney.Get());
        UserDataPrefs::DeleteKey(oldMoney.key);
    }
    data.gold = GlobalData::CommonGold.Get();
}

void UserDataManager::OnSave() {
    RecordManager::OnSave();
    GlobalData::CommonGold.Set(data.gold);
}

void UserDataManager::AddGold(int amount, std::string_view reason) {
    data.gold += amount;
    DataManagerPool::Instance().SaveSoon();
    GameReports::ItemGet(GameReports::goldId, GameReports::goldKind, amount, data.gold, reason);
    ShowGold();
    onGoldAdded(amount);
}

bool UserDataManager::SpendGold(int amount, std::string_view reason) {
    if (data.gold < amount) return false;
    data.gold -= amount;
    DataManagerPool::Instance().SaveSoon();
    GameReports::ItemCost(GameReports::goldId, GameReports::goldKind, amount, data.gold, reason);
    ShowGold();
    return true;
}

void UserDataManager::ShowGold() const {
    GlobalItemManager::Instance().SetItem(ItemConst::ItemId_Gold, data.gold);
    MsgDispatcher::SendMessage(GlobalEventType::UserGoldChange);
}

}  // namespace parking
