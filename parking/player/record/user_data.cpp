/*
 * Keeps the player's gold in the record and in CommonGold; changes go through SetGold so that the
 * two stay equal. AddGold and SpendGold then request a save, report the change and announce the
 * new amount.
 */
#include "parking/player/record/user_data.h"

#include "common/items/global_item_manager.h"
#include "common/items/stock.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/global_data.h"
#include "parking/base/reports/game_reports.h"
#include "parking/global_event_type.h"

#include <algorithm>

namespace parking {

namespace {
constexpr SavedVariable<int> oldMoney{"PYT_Money", -1};
}  // namespace

void UserDataManager::UpdateDataCallBack(const std::string& text) {
    RecordManager::UpdateDataCallBack(text);
    // Without a saved record the amount comes from CommonGold.
    int gold = text.empty() ? GlobalData::CommonGold.Get() : data.gold;
    // The default of -1 means that there is no old amount. One that exists takes precedence over
    // the others, and its key is deleted so that it doesn't overwrite the gold again at the next
    // load.
    if (oldMoney.Get() >= 0) {
        gold = oldMoney.Get();
        UserDataPrefs::DeleteKey(oldMoney.key);
    }
    SetGold(std::max(gold, 0));
}

void UserDataManager::SetGold(int gold) {
    data.gold = gold;
    GlobalData::CommonGold.Set(gold);
}

void UserDataManager::AddGold(int amount, std::string_view reason) {
    SetGold(ClampedSum(data.gold, amount));
    DataManagerPool::Instance().SaveSoon();
    GameReports::ItemGet(GameReports::goldId, GameReports::goldKind, amount, data.gold, reason);
    ShowGold();
    onGoldAdded(amount);
}

bool UserDataManager::SpendGold(int amount, std::string_view reason) {
    // Refuses before anything changes. Spending exactly what is there is allowed and leaves 0.
    if (data.gold < amount) return false;
    SetGold(data.gold - amount);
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
