/*
 * Reads and changes the coin count that the global item store holds under one item id.
 * AddGoldCount changes the store and then requests a save, while the two overrides only report the
 * gain or cost and broadcast a money change.
 */
#include "sorting/player/coins/item_manager.h"

#include "framework/messages/msg_dispatcher.h"
#include "sorting/global_event_type.h"
#include "sorting/player/reports/report_control.h"

#include <algorithm>
#include <climits>

namespace sorting {

namespace {
constexpr int coins = 1001;
GlobalItemManager& Items() { return GlobalItemManager::Instance(); }
}  // namespace

// Capped before the narrowing cast, which can't represent a count above INT_MAX.
int ItemManager::GetGoldCount() const { return int(std::min<int64_t>(Items().GetItemCount(coins), INT_MAX)); }

bool ItemManager::AddGoldCount(int amount) {
    // Spending the exact balance is allowed: with 30 coins, -30 leaves 0 and -31 is refused.
    if (Items().GetItemCount(coins) + amount < 0) return false;
    amount < 0 ? Items().ExpendReward({{coins, -amount}}) : Items().AddRewards({{coins, amount}});
    DataManagerPool::Instance().SaveSoon();
    return true;
}

void ItemManager::AddRewards(const Rewards&) {
    ReportControl::Report_item_get(ReportControl::coins);
    MsgDispatcher::SendMessage(GlobalEventType::MoneyChange);
}

void ItemManager::ExpendReward(const Rewards&) {
    ReportControl::Report_item_cost(ReportControl::coins);
    MsgDispatcher::SendMessage(GlobalEventType::MoneyChange);
}

}  // namespace sorting
