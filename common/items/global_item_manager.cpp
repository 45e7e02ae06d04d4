/*
 * Works directly on a save record that it points to but doesn't own, so Init() must run before
 * counts or products are touched. Rewards, costs and prices go through ChangeItem(), which updates
 * the count, sends the messages and reports the change; SetItem() and HoldItem() write to the
 * record without a report. A loop that runs once per second counts down temporary items and
 * refills the daily purchases when the date changes.
 */
#include "common/items/global_item_manager.h"

#include "common/items/game_product.h"
#include "engine/core/clock.h"
#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "sdk/report/report_manager.h"

#include <algorithm>
#include <utility>

namespace common {

namespace {
// The number of purchases that a product starts with. For an unlimited one, the 0 doesn't mean
// sold out, because CheckOrder() looks at the kind of limit first.
int PurchasesOf(const GameProductConfig& product) {
    return product.buyLimit == ProductRestrictType::None ? 0 : product.buyLimitParam;
}

// Returns a pointer into the vector, or nullptr. It is valid only until an entry is added or
// removed.
template <class Entry>
auto Find(std::vector<Entry>& entries, int id, int Entry::* key) -> Entry* {
    const auto found = std::ranges::find(entries, id, key);
    return found == entries.end() ? nullptr : &*found;
}

/// The statistics take only small whole numbers. A larger one is reported as 0.
int ForStatistics(int64_t number) { return std::in_range<int>(number) ? int(number) : 0; }
}  // namespace

void GlobalItemManager::Init(ItemManagerData& saved, IItemManager& owner) {
    data = &saved;
    game = &owner;
    std::erase_if(saved.itemUserDatas,
                  [](const ItemUserData& item) { return !TableOf<GameItemConfig>().Find(item.itemId); });
    std::erase_if(saved.productUserDatas,
                  [](const ProductUserData& product) { return !TableOf<GameProductConfig>().Find(product.productId); });
    // Products that are new in the table get their full number of purchases, while known ones keep
    // what is left.
    for (const GameProductConfig& product : TableOf<GameProductConfig>())
        if (!Find(saved.productUserDatas, product.id, &ProductUserData::productId))
            saved.productUserDatas.push_back({product.id, PurchasesOf(product)});
    // Must follow the filling of the list, because it does nothing while there are no products.
    CheckNewDay();
    // Init() can run again with another record. The loop is started only the first time and reads
    // `data` anew on each pass, so it carries on with the new record.
    if (!std::exchange(isTicking, true)) tasks.Run(&GlobalItemManager::Tick, this);
}

// ---- counts

int64_t GlobalItemManager::GetItemCount(int itemId) const {
    const ItemUserData* item = Find(data->itemUserDatas, itemId, &ItemUserData::itemId);
    return item ? item->itemCount : 0;
}

bool GlobalItemManager::CheckItemCount(int itemId, int64_t count) const {
    const ItemUserData* item = Find(data->itemUserDatas, itemId, &ItemUserData::itemId);
    return item && item->itemCount >= count;
}

// Adds an entry with a count of 0 if there is none. The reference is lost when another item is
// added.
ItemUserData& GlobalItemManager::ItemOf(int itemId) {
    if (ItemUserData* item = Find(data->itemUserDatas, itemId, &ItemUserData::itemId)) return *item;
    return data->itemUserDatas.emplace_back(ItemUserData{itemId});
}

void GlobalItemManager::SetItem(int itemId, int64_t count) {
    ItemOf(itemId).itemCount = count;
    MsgDispatcher::SendMessage(ItemConst::ItemUI_RefreshUserItem);
}

void GlobalItemManager::ChangeItem(int itemId, int64_t change) {
    // The total is copied before the messages go out, so the report below doesn't depend on what
    // their receivers change. Nothing stops at 0: 30 with a change of -50 becomes -20.
    const int64_t count = ItemOf(itemId).itemCount += change;
    MsgDispatcher::SendMessage(ItemConst::Item_Change, itemId, change);
    MsgDispatcher::SendMessage(ItemConst::ItemUI_RefreshUserItem);

    const GameItemConfig* row = TableOf<GameItemConfig>().Find(itemId);
    // Only the report is dropped here; the count has already changed and the messages are sent.
    if (!row) return CLog::Error(fmt::format("道具上报错误, 未找到道具id {} , 请检查配置", itemId));
    ReportManager& reports = ReportManager::Instance();
    // The sign selects the event and the number is reported without it: -50 becomes item_cost with
    // an item_number of 50.
    EventRecord& record = reports.GetNewReportJsonData(change > 0 ? events::item_get : events::item_cost);
    record.item_id = itemId;
    record.item_game = row->item_game;
    record.item_type1 = row->type1;
    record.item_type2 = row->type2;
    record.item_number = ForStatistics(std::abs(change));
    record.item_count = ForStatistics(count);
    reports.NewReport(record);
}

void GlobalItemManager::AddRewardsModel(const Rewards& rewards) {
    for (const RewardData& reward : rewards) ChangeItem(reward.itemId, reward.itemCount);
}

void GlobalItemManager::AddRewards(const Rewards& rewards) {
    // The counts change first, so the game already sees the new ones when it is notified.
    AddRewardsModel(rewards);
    game->AddRewards(rewards);
}

void GlobalItemManager::ExpendReward(const Rewards& cost) {
    for (const RewardData& each : cost) ChangeItem(each.itemId, -each.itemCount);
    game->ExpendReward(cost);
}

void GlobalItemManager::MultiAddReward(const ReceiveRewardData& reward) {
    if (reward.multi < 1) return CLog::Error("倍率不可小于等于0");
    if (reward.multi == 1) return AddRewards(reward.singleRewards);
    AddRewardsModel(reward.singleRewards);
    // With 10 gold and a `multi` of 3, 10 were added above and 20 follow here. The reward is
    // captured by value because the game may call this after the function has returned. The flag
    // is set only after the cost has been checked, so a call that fails for lack of items can be
    // repeated, while one that has paid out can't.
    game->MultiAddReward(reward, [this, reward, isPaidOut = false]() mutable {
        const bool costsItems = reward.receiveMode == ReceiveMode::Item;
        const auto has = [this](const RewardData& cost) { return CheckItemCount(cost.itemId, cost.itemCount); };
        if (isPaidOut || (costsItems && !std::ranges::all_of(reward.cost, has))) return;
        isPaidOut = true;
        if (costsItems) ExpendReward(reward.cost);
        for (const RewardData& each : reward.singleRewards)
            ChangeItem(each.itemId, each.itemCount * (reward.multi - 1));
    });
}

// ---- time

Task<> GlobalItemManager::Tick() {
    for (;;) {
        co_await Seconds(1);
        CheckNewDay();
        // A remaining time of 1 goes to `expired` and not to 0, since 0 means forever. `expired`
        // is negative, so later passes leave it alone.
        for (ItemUserData& item : data->itemUserDatas)
            if (item.holdTime > 0 && --item.holdTime == 0) item.holdTime = ItemUserData::expired;
    }
}

void GlobalItemManager::HoldItem(int itemId, int seconds) {
    ItemUserData& item = ItemOf(itemId);
    // Replaces the remaining time instead of extending it: 60 seconds on top of 30 left give 60.
    item.holdTime = seconds;
    if (seconds > 0) item.itemCount = 1;
}

void GlobalItemManager::CheckNewDay() {
    if (data->productUserDatas.empty()) return;  // a new day alone would make this save newer than others
    const std::tm today = Clock::ToLocal(Clock::WallTime());
    // The year is needed to tell the same day of two years apart. 1 February 2024 is (124, 32), as
    // tm_year counts from 1900 and tm_yday from 0. A new record holds -1 for both, which matches
    // no date.
    const std::pair day(today.tm_year, today.tm_yday + 1);
    if (std::pair(data->lastExitYear, data->lastExitDayOfYear) == day) return;
    std::tie(data->lastExitYear, data->lastExitDayOfYear) = day;
    for (ProductUserData& product : data->productUserDatas) {
        const GameProductConfig* row = TableOf<GameProductConfig>().Find(product.productId);
        // Purchases left over aren't carried on: 2 left of 5 become 5 again. Products limited
        // forever keep their number.
        if (row && row->buyLimit == ProductRestrictType::Daily) product.buyCount = row->buyLimitParam;
    }
    MsgDispatcher::SendMessage(ItemConst::ItemUI_RefreshStore);
}

// ---- products

int GlobalItemManager::GetProductLastBuyCount(int productId) const {
    const ProductUserData* product = Find(data->productUserDatas, productId, &ProductUserData::productId);
    return product ? product->buyCount : 0;
}

bool GlobalItemManager::BuyProduct(const GameProductBase& product) {
    const GameProductConfig& row = product.ProductConfig;
    const bool isExchange = row.getType == ProductBuyType::ItemExchange;
    const auto price = isExchange ? product.Price() : std::nullopt;
    // Everything that can fail is tested before the first change, so a refused purchase leaves no
    // trace.
    if (!product.GameItem || (isExchange && !price)) return false;

    if (ProductUserData* bought = Find(data->productUserDatas, row.id, &ProductUserData::productId))
        bought->buyCount = std::max(0, bought->buyCount - product.ProductCount);
    if (price) ChangeItem(price->itemId, -price->itemCount);
    // Widened before multiplying, because 50,000 times 50,000 doesn't fit in a 32-bit int.
    product.GameItem->AddItem(int64_t(row.itemCount) * product.ProductCount);
    MsgDispatcher::SendMessage(ItemConst::ItemUI_RefreshStore);
    return true;
}

Owned<ItemBase> GlobalItemManager::GetItem(int itemId) const {
    const GameItemConfig* row = TableOf<GameItemConfig>().Find(itemId);
    if (!row) {
        CLog::Error(fmt::format("无法创建当前道具 id :{}", itemId));
        return nullptr;
    }
    // The hook may be unset, and calling an empty std::function would throw.
    Owned<ItemBase> item = GetCommonItem ? GetCommonItem(*row) : nullptr;
    return item ? std::move(item) : game->GetItem(*row);
}

}  // namespace common
