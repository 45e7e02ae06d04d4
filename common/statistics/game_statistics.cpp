/*
 * Keeps one entry for each event, with a total and separate counts by id, and sends every change
 * as a message under the event's number. Until Begin passes in the saved record, counts go into a
 * temporary one, which the first Begin adds to the saved counts. From then on the game's messages,
 * the daily refresh and a task that runs each second supply the changes.
 */
#include "common/statistics/game_statistics.h"

#include "common/base/utility_ways.h"
#include "common/items/reward_data.h"
#include "common/statistics/time_to_refresh_control.h"
#include "engine/core/guarded.h"
#include "framework/messages/global_event_type.h"
#include "framework/time/time_helper.h"
#include "sdk/bridge/operations.h"

#include <algorithm>
#include <utility>

namespace common {

namespace {
using enum StatisticsEvent;

constexpr int64_t dayInMilliseconds = int64_t(TimeToRefreshControl::day) * 1000;

int64_t Now() { return TimeHelper::ToTimestampLong(UtilityWays::GetCurDataTime()); }

template <class... Values>
void Tell(StatisticsEvent event, Values... values) {
    CommonMsgDispatcher::SendMessageGetKey(GameStatistics::MessageKey(event), values...);
}

StatisticsItemData& ItemOf(GameStatisticsData& data, int id) {
    const auto found = std::ranges::find(data.items, id, &StatisticsItemData::eventId);
    return found != data.items.end() ? *found : data.items.emplace_back(StatisticsItemData{id});
}
}  // namespace

// ---- the counts

GameStatisticsData* GameStatistics::Find(Event event) const {
    const auto found = std::ranges::find(data->datas, int(event), &GameStatisticsData::StatisticsEvent);
    return found == data->datas.end() ? nullptr : &*found;
}

// Creates the entry on the first write. Reading goes through Find instead, so asking for a count
// leaves the record as it was.
GameStatisticsData& GameStatistics::DataOf(Event event) {
    if (GameStatisticsData* found = Find(event)) return *found;
    return data->datas.emplace_back(GameStatisticsData{int(event)});
}

void GameStatistics::AddEventCount(Event event, int64_t amount) {
    DataOf(event).count += amount;
    Tell(event, amount);
}

// The event's total stays as it is. After 3 of item 5 were added, EventCount(event, 5) has grown
// by 3, but EventCount(event) has not.
void GameStatistics::AddEventCount(Event event, int id, int64_t amount) {
    ItemOf(DataOf(event), id).count += amount;
    Tell(event, amount, id);
}

void GameStatistics::SetEventCount(Event event, int64_t value) {
    // Listeners get the difference, so it has to be computed before the old count is overwritten:
    // going from 5 to 8 sends 3. Setting 0 removes the whole entry, including its counts by id.
    const int64_t change = value - EventCount(event);
    if (value != 0)
        DataOf(event).count = value;
    else
        std::erase_if(data->datas, [&](const auto& each) { return each.StatisticsEvent == int(event); });
    Tell(event, change);
}

void GameStatistics::SetEventCount(Event event, int id, int64_t value) {
    // Has to be decided before DataOf, which would create the very entry that Find looks for. The
    // value goes into the total just for id 0 of an event without an entry. Unlike in the other
    // overload, a value of 0 doesn't remove anything.
    const bool isTotal = id == 0 && !Find(event);
    GameStatisticsData& counts = DataOf(event);
    const int64_t before = std::exchange(isTotal ? counts.count : ItemOf(counts, id).count, value);
    Tell(event, value - before, id);
}

int64_t GameStatistics::EventCount(Event event) const {
    const GameStatisticsData* found = Find(event);
    return found ? found->count : 0;
}

// An event with a total of 4 and no items returns 4 for any id. As soon as it has items, an id
// that isn't among them returns 0.
int64_t GameStatistics::EventCount(Event event, int id) const {
    const GameStatisticsData* found = Find(event);
    if (!found || found->items.empty()) return found ? found->count : 0;
    const auto item = std::ranges::find(found->items, id, &StatisticsItemData::eventId);
    return item == found->items.end() ? 0 : item->count;
}

// A registered function takes precedence over the counts and receives the id unchanged. Without
// one, a missing id and id 0 both mean the total.
int64_t GameStatistics::GameValue(Event event, std::optional<int> id) const {
    if (const auto own = valueFuncs.find(event); own != valueFuncs.end()) return own->second(id);
    return id.value_or(0) == 0 ? EventCount(event) : EventCount(event, *id);
}

void GameStatistics::RegisterValueFuncs() {
    const auto calendar = [](int std::tm::* part) {
        return [part](std::optional<int>) -> int64_t { return ToCalendar(UtilityWays::GetCurDataTime()).*part; };
    };
    RegisteredValueFunc(Date, [](std::optional<int>) { return Now(); });
    RegisteredValueFunc(HourInDaily, calendar(&std::tm::tm_hour));
    RegisteredValueFunc(DayInWeekly, calendar(&std::tm::tm_wday));
    RegisteredValueFunc(DayInMonthly, calendar(&std::tm::tm_mday));
    // These events have a value only for an id. Without one the result is 0, and id 0 is looked up
    // like any other instead of being taken as the total.
    for (const Event each : {ItemsGet, ItemsConsume, ActivityLaunchTimes, LaterWarmUpMinute, BeforeUnlockMinute})
        RegisteredValueFunc(each, [=, this](std::optional<int> id) { return id ? EventCount(each, *id) : 0; });
}

// ---- counted events

void GameStatistics::Begin(GameStatisticsJsonData& saved) {
    // Must be read before `data` is redirected. Listeners and Tick are started only the first
    // time, because a second set would count everything twice.
    const bool isFirst = data == &early;
    data = &saved;
    if (saved.firstStartTimeStamp == 0) saved.firstStartTimeStamp = Now();
    if (isFirst) {
        RegisterValueFuncs();
        // Adds to the saved counts rather than replacing them: 7 saved videos and 2 early ones
        // give 9. `data` already points to the saved record here, so AddEventCount writes there
        // while `early` is emptied.
        for (const GameStatisticsData& each : std::exchange(early, {}).datas) {
            if (each.count != 0) AddEventCount(Event(each.StatisticsEvent), each.count);
            for (const StatisticsItemData& item : each.items)
                AddEventCount(Event(each.StatisticsEvent), item.eventId, item.count);
        }
        ListenToTheGame();
        tasks.Run(&GameStatistics::Tick, this);
    }
    AddEventCount(LoginTimes, 1);  // also for a newer record that replaces the first: it lacks this visit and this day
    const auto onDay = Bind<&GameStatistics::OnDayRefresh>(this);
    // Begin can run again with another record. Removing the handler first keeps a single
    // registration, which then starts from the new record's last refresh.
    TimeToRefreshControl::Instance().RemoveRefreshHandle(onDay);
    TimeToRefreshControl::Instance().AddRefreshHandle(0, saved.lastRefreshTimeStamp, onDay);
    CommonMsgDispatcher::SendMessage(CommonMsgDispatcher::StatisticsData_Refresh);
}

void GameStatistics::ListenToTheGame() {
    const auto listen = [this](std::string_view message, auto handler) {
        MsgDispatcher::AddEventListener(message, {this, handler});
    };
    listen(GlobalEventType::ShowInterst, [this](const Args*) {
        AddEventCount(AddUpInsertTimes, 1);
        AddEventCount(TodayInsert, 1);
    });
    listen(GlobalEventType::AdsPlayCallBack, [this](const Args* args) {
        if (!args || !args->Get<bool>(0)) return;
        AddEventCount(AddUpADTimes, 1);
        AddEventCount(TodayAD, 1);
    });
    listen(ItemConst::Item_Change, [this](const Args* args) { OnItemChange(args); });
    listen("ItemUI_ProductReset", [this](const Args* args) {
        if (args && !args->IsEmpty()) SetEventCount(ShopRefreshADTimes, args->Get<int>(0), 0);
    });
    listen("ItemUI_ProductReward", [this](const Args* args) { OnProductReward(args); });
    CommonMsgDispatcher::AddEventListener(CommonMsgDispatcher::Activity_Lunch,
                                          {this, [this](const Args* args) {
                                               if (args && !args->IsEmpty())
                                                   AddEventCount(ActivityLaunchTimes, args->Get<int>(0), 1);
                                           }});
}

void GameStatistics::OnItemChange(const Args* args) {
    if (!args || args->Count() < 2) return;
    // The sign selects the event and the amount is counted as positive: a change of -30 adds 30 to
    // ItemsConsume for that item.
    const auto change = args->Get<int64_t>(1);
    AddEventCount(change < 0 ? ItemsConsume : ItemsGet, args->Get<int>(0), std::abs(change));
}

// The arguments are product, amount and store, of which the last two may be absent. With (12, 2,
// 3), store 3 and product 12 each gain 2, and the refresh count of product 12 returns to 0. With
// the product alone, only that reset takes place.
void GameStatistics::OnProductReward(const Args* args) {
    if (!args || args->IsEmpty()) return;
    const int product = args->Get<int>(0);
    if (args->Count() > 2) AddEventCount(StoreBuyTimes, args->Get<int>(2), args->Get<int>(1));
    if (args->Count() > 1) AddEventCount(BuyShopTimes, product, args->Get<int>(1));
    SetEventCount(ShopRefreshADTimes, product, 0);
}

void GameStatistics::OnDayRefresh(int64_t midnight) {
    // Kept in the record because Begin hands it to AddRefreshHandle the next time.
    data->lastRefreshTimeStamp = midnight;
    AddEventCount(AddUpLoginDays, 1);
    for (const Event today : {TodayInsert, TodayAD, TodayItemsConsume, TodayItemsGet, TodayArrChapter, TodayOnlineTime})
        ResetEventCount(today);
    // The division drops the started day, so a day and a half after the first start gives 1.
    SetEventCount(LaunchLoginDays, (Now() - data->firstStartTimeStamp) / dayInMilliseconds);
}

Task<> GameStatistics::Tick() {
    // The calendar values last seen. The first pass only stores them; later a message is sent when
    // one differs, such as when the hour goes from 13 to 14.
    std::map<Event, int64_t> told;
    int running = SDKToolOperations::GetDurationTimeStatic();  // seconds since the application started
    const auto tell = [&] {
        Tell(Date, 1000);
        for (const Event event : {HourInDaily, DayInWeekly, DayInMonthly}) {
            const int64_t value = GameValue(event);
            const auto [last, isFirst] = told.emplace(event, value);
            if (!isFirst && std::exchange(last->second, value) != value) Tell(event);
        }
        // Adds only what has passed since the previous reading: from 120 to 121 it adds 1. If the
        // reading is lower than before, nothing is added and counting continues from the new
        // value.
        const int before = std::exchange(running, SDKToolOperations::GetDurationTimeStatic());
        if (running > before) AddEventCount(AddUpOnlineTime, running - before);
    };
    for (;;) {
        co_await RealSeconds(1);
        Guarded(tell, "updating the statistics");
    }
}

}  // namespace common
