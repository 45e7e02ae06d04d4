/*
 * Drives each registered activity through its phases. Add ties an activity to its table row, and
 * Begin ties it to its saved record, resumes it and starts the listeners and the clock. From then
 * on, statistics messages lead to Advance, which calls Enter for every phase that begins. Enter
 * updates the record, calls the activity's callback, reports the phase and refreshes buttons and
 * pop-ups. The records belong to the caller of Begin, and the phase, the time stamps and the flags
 * for screens already shown are kept there, so they survive a restart when the caller saves them.
 */
#include "common/activities/activity_control.h"

#include "common/items/global_item_manager.h"
#include "common/statistics/game_statistics.h"
#include "common/statistics/time_to_refresh_control.h"
#include "engine/core/guarded.h"
#include "framework/log/c_log.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "framework/time/time_helper.h"
#include "framework/time/time_module.h"
#include "sdk/report/report_manager.h"

#include <set>
#include <utility>

namespace common {

namespace {
// In milliseconds, like Now() and the time stamps that are set from it.
constexpr int64_t minute = 60'000, day = 1440 * minute;

// Uses the same statistic that date conditions refer to, so the two can be subtracted from each
// other.
int64_t Now() { return GameStatistics::Instance().GameValue(StatisticsEvent::Date); }

// The name is always reported in Chinese, whatever language the player uses. Events are compared
// by address, so pass the object from `events` itself and not a copy.
void Report(const EventSchema& event, const PubActivityConfig& activity) {
    ReportManager& reports = ReportManager::Instance();
    EventRecord& record = reports.GetNewReportJsonData(event);
    record.activity_name = activity.activityName.GetValue(ELangType::ZH_CN);
    if (&event == &events::activity_complete)
        record.activity_father_name = ActivityConfigMgr::Instance().GetParentReportStr(activity);
    reports.NewReport(record);
}
}  // namespace

Owned<ItemBase> ActivityBase::CreateItem(const GameItemConfig&) { return nullptr; }

// Uses the first date among the launch conditions. A date 90,500 ms ahead gives 90, and a date in
// the past gives 0. Needs the phases that ActivityControl::Add sets.
std::optional<int> ActivityBase::SecondsToLaunch() const {
    const auto date = std::ranges::find(phases->launch, StatisticsEvent::Date, &Condition::type);
    if (date == phases->launch.end()) return std::nullopt;
    return int(std::max<int64_t>(0, date->value - Now()) / 1000);
}

// ---- start

void ActivityControl::Add(int id, Owned<ActivityBase> activity) {
    // An activity without a table row is dropped here, so activities that are in the map have a
    // row and phases. Their record stays null until Begin assigns it, which is why several methods
    // check `data`.
    const PubActivityConfig* row = ActivityConfigMgr::Instance().GetActivityConfig(id);
    if (!row) return CLog::Error(fmt::format("配置中不包含活动id{}", id));
    activity->config = row;
    activity->phases.emplace(*row);
    // The first activity registered for an id stays, and a later one is discarded.
    if (!activities.emplace(id, std::move(activity)).second) CLog::Error(fmt::format("重复注册活动ID:{}", id));
}

// A new record takes over the current run's id, so that its first Advance doesn't mistake it for
// another run. The reference is valid only until the next record is added.
ActivityItemData& ActivityControl::RecordOf(const PubActivityConfig& row) {
    const auto found = std::ranges::find(data->datas, row.id, &ActivityItemData::id);
    if (found != data->datas.end()) return *found;
    return data->datas.emplace_back(ActivityItemData{.id = row.id, .uniqueId = row.uniqueId});
}

void ActivityControl::Begin(ActivityData& saved) {
    // Only the address is kept, so the record has to outlive its use here.
    data = &saved;
    if (saved.firstLoginDay == 0) saved.firstLoginDay = TimeHelper::ToTimestamp(LocalNow());
    for (const auto& [id, activity] : activities) RecordOf(activity->Config());  // adding one may move the others
    for (const auto& [id, activity] : activities) {
        activity->data = &RecordOf(activity->Config());
        Resume(*activity, false);
    }
    // Begin runs again whenever saved data is loaded. Listeners, pop-ups and the clock are set up
    // only the first time, or they would work twice.
    if (!std::exchange(hasBegun, true)) {
        for (const auto& [id, activity] : activities) activity->OnFirstInit();
        CountMinutes();  // otherwise an activity could be announced too early
        popUps.Begin();
        popUps.onShown.Add(Bind<&ActivityControl::OnPopUpShown>(this));
        ListenToConditions();
        GlobalItemManager::Instance().GetCommonItem = [self = Ref(this)](const GameItemConfig& row) {
            return self ? self->CreateCommonItem(row) : nullptr;
        };
        tasks.Run(&ActivityControl::Tick, this);
    }
    const auto onDay = Bind<&ActivityControl::OnDayRefresh>(this);
    // Removed first, so that a repeated Begin leaves a single handler, which continues from the
    // newly loaded time.
    TimeToRefreshControl::Instance().RemoveRefreshHandle(onDay);
    TimeToRefreshControl::Instance().AddRefreshHandle(0, saved.lastRefreshTimeStamp, onDay);
    // Catches up with conditions that were met in the meantime. Enter refreshes only activities
    // whose phase changes, so the loop below covers the others too.
    Advance();
    for (const auto& [id, activity] : activities) {
        entries.Refresh(*activity);
        QueuePopUp(*activity);
    }
    SortEntries();
}

// A row that isn't open closes its activity whatever was saved. If the phase stays the same, the
// flags are kept and a screen that was already shown doesn't come up again.
void ActivityControl::Resume(ActivityBase& activity, bool isNewRound) {
    ActivityItemData& record = *activity.data;
    const ActivityState left = record.state;
    record.state = activity.Config().open == 1 ? activity.phases->Resume(left, isNewRound) : ActivityState::Close;
    if (record.state != left) record.noticePop = record.launchPop = false;  // its screens may come up again
}

// Asks the activities in ascending order of their ids, and the first one to create an item wins.
Owned<ItemBase> ActivityControl::CreateCommonItem(const GameItemConfig& row) {
    for (const auto& [id, activity] : activities)
        if (Owned<ItemBase> item = activity->CreateItem(row)) return item;
    return nullptr;
}

void ActivityControl::ListenToConditions() {
    // A set, so that an event type shared by several activities gets one listener. Any such
    // message updates all activities.
    std::set<int> types;
    for (const auto& [id, activity] : activities)
        for (const auto* list : {&activity->Config().noticeType, &activity->Config().launchType,
                                 &activity->Config().overType, &activity->Config().closeType})
            types.insert(list->begin(), list->end());
    for (const int type : types)
        CommonMsgDispatcher::AddEventListener(GameStatistics::MessageKey(StatisticsEvent(type)),
                                              {this, [this](const Args*) { Advance(); }});
}

// ---- phases

void ActivityControl::Advance() {
    // Enter changes counts, and their messages can call this method again while it runs. Such a
    // nested call just leaves `hasChanged` set and returns, and the outer loop then makes another
    // pass. This keeps one phase change from starting in the middle of another.
    hasChanged = true;
    if (std::exchange(isAdvancing, true)) return;
    while (std::exchange(hasChanged, false))  // a phase that begins is counted, and others may depend on that count
        for (const auto& [id, activity] : activities)
            if (activity->data) Guarded([&] { Advance(*activity); }, "updating activity {}", id);
    isAdvancing = false;
}

void ActivityControl::Advance(ActivityBase& activity) {
    ActivityItemData& record = *activity.data;
    // An activity with an empty `uniqueId` in the table doesn't restart this way.
    if (!activity.Config().uniqueId.empty() && record.uniqueId != activity.Config().uniqueId) {
        record.uniqueId = activity.Config().uniqueId;
        // These counts belong to the previous run and would otherwise carry its minutes and days
        // into the new one.
        for (const auto count : {StatisticsEvent::LaterWarmUpMinute, StatisticsEvent::ActivityLaunchArrDays})
            GameStatistics::Instance().SetEventCount(count, record.id, 0);
        Resume(activity, true);
        // Resume sets the phase without Enter, so the start of the new run has to be stamped here.
        record.LaunchTimeStamp = record.state == ActivityState::Launch ? Now() : 0;
        activity.OnNewRound();
    }
    // Several phases may be due at once, for example after a long break. Each gets its own
    // callback, report and refresh, until Next returns the current phase.
    for (;;) {
        const ActivityState next = activity.phases->Next(record.state);
        if (next == record.state) return;
        Enter(activity, next);
    }
}

void ActivityControl::Enter(ActivityBase& activity, ActivityState state) {
    ActivityItemData& record = *activity.data;
    const int id = activity.Config().id;
    GameStatistics& statistics = GameStatistics::Instance();
    // Set before the callbacks and messages below, so that they see the new phase.
    record.state = state;
    // Each time stamp is nonzero only in its own phase. CountMinutes and OnDayRefresh skip
    // activities whose stamp is 0.
    record.WarmTimeStamp = state == ActivityState::Notice ? Now() : 0;
    record.LaunchTimeStamp = state == ActivityState::Launch ? Now() : 0;
    if (state != ActivityState::Close) statistics.SetEventCount(StatisticsEvent::LaterWarmUpMinute, id, 0);
    if (state > ActivityState::Notice) statistics.SetEventCount(StatisticsEvent::BeforeUnlockMinute, id, 0);
    switch (state) {
        case ActivityState::Notice:
            activity.OnNotice();
            Report(events::activity_warmup, activity.Config());
            break;
        case ActivityState::Launch:
            activity.OnLaunch();
            Report(events::activity_unlock, activity.Config());
            // Sent after OnLaunch, so the activity has handled its launch before the listeners
            // react.
            CommonMsgDispatcher::SendMessage(CommonMsgDispatcher::Activity_Lunch, id);
            break;
        case ActivityState::Over:
            record.launchPop = true;
            activity.OnOver();
            Report(events::activity_complete, activity.Config());
            break;
        // Cleared so that the next run can show its screens again.
        default: record.noticePop = record.launchPop = false;
    }
    entries.Refresh(activity);
    QueuePopUp(activity);
}

// Counts full periods of 24 hours and not calendar days. After a launch at 20:00, the next
// midnight gives 4 h / 24 h = 0, and the one after it 28 h / 24 h = 1.
void ActivityControl::OnDayRefresh(int64_t midnight) {
    data->lastRefreshTimeStamp = midnight;
    for (const auto& [id, activity] : activities)
        if (const int64_t start = activity->data->LaunchTimeStamp)
            GameStatistics::Instance().SetEventCount(StatisticsEvent::ActivityLaunchArrDays, id, (Now() - start) / day);
}

Task<> ActivityControl::Tick() {
    constexpr int secondsInMinute = 60;
    for (int seconds = 0;; ++seconds) {
        co_await RealSeconds(1);
        for (const auto& [id, activity] : activities) entries.RefreshLabels(*activity);
        popUps.ShowNotice();
        // Counts after the first second and then every 60 seconds, while labels and notices are
        // updated each second.
        if (seconds % secondsInMinute == 0) CountMinutes();
    }
}

// Division drops the fraction: an announcement 150 seconds ago counts as 2 minutes, and a launch
// 30 seconds ahead as 0.
void ActivityControl::CountMinutes() const {
    GameStatistics& statistics = GameStatistics::Instance();
    for (const auto& [id, activity] : activities) {
        const ActivityItemData& record = *activity->data;
        if (record.state == ActivityState::Notice && record.WarmTimeStamp != 0)
            statistics.SetEventCount(StatisticsEvent::LaterWarmUpMinute, id, (Now() - record.WarmTimeStamp) / minute);
        const Conditions& launch = activity->phases->launch;
        // The remaining time is known only if the date is the sole launch condition.
        const bool waitsForDate = launch.size() == 1 && launch[0].type == StatisticsEvent::Date;
        // Includes closed activities, because their announcement may depend on the minutes left
        // until the launch.
        if (waitsForDate && record.state <= ActivityState::Notice)
            statistics.SetEventCount(StatisticsEvent::BeforeUnlockMinute, id, (launch[0].value - Now()) / minute);
    }
}

// ---- buttons and screens

void ActivityControl::BindActivity(int id, Button& button, Text* label) {
    entries.Bind(id, button, label);
    button.clicked.Clear();  // the button may have led to another activity
    AddClick(Ref(&button), Delegate<void()>(this, [this, id] { PressEntry(id); }));
    const auto found = activities.find(id);
    // Hidden if the activity isn't registered or has no record yet. In the latter case, Begin
    // shows the button later if the phase calls for it.
    button.object.SetActive(found != activities.end() && found->second->data);
    if (!button.object.IsActive()) return;
    entries.Refresh(*found->second);
    SortEntries();
}

void ActivityControl::SortEntries() {
    std::vector<const ActivityBase*> all;
    for (const auto& [id, activity] : activities) all.push_back(activity.get());
    entries.Sort(all);
}

// The phase is read at the click, since it may have changed after the button was bound. Every
// phase other than the announcement leads to the launch screen, and an empty name opens nothing.
void ActivityControl::PressEntry(int id) {
    const ActivityPopUps::Screens& screens = popUps.Of(id);
    const bool isAnnounced = activities.at(id)->State() == ActivityState::Notice;
    const std::string& screen = isAnnounced ? screens.notice : screens.launch;
    if (!screen.empty()) UIModule::Open(screen);
}

void ActivityControl::BindPopUI(int id, ActivityPopUps::Screens screens) {
    popUps.Bind(id, std::move(screens));
    // An activity that is already under way may be waiting for these screens. Before Begin there
    // is no record, and Begin queues the activity itself.
    if (const auto found = activities.find(id); found != activities.end() && found->second->data)
        QueuePopUp(*found->second);
}

// Also removes an activity whose current phase has nothing left to show. OnLaunchPopUp can be
// called repeatedly, namely on each call here until `launchPop` is set.
void ActivityControl::QueuePopUp(ActivityBase& activity) {
    const ActivityItemData& record = *activity.data;
    const bool isLaunch = record.state == ActivityState::Launch && !record.launchPop;
    const bool isNotice = record.state == ActivityState::Notice && !record.noticePop;
    isLaunch || isNotice ? popUps.Add(activity) : popUps.Remove(activity);
    if (isLaunch) activity.OnLaunchPopUp();
}

// The flag is part of the saved record, so the screen isn't queued again for the same phase.
void ActivityControl::OnPopUpShown(const ActivityBase& activity, ActivityState phase) {
    (phase == ActivityState::Notice ? activity.data->noticePop : activity.data->launchPop) = true;
}

void ActivityManager::OnSave() {
    // Set before the base class saves, so that the time is included.
    data.offLineTime = TimeHelper::ToTimestamp(LocalNow());
    RecordManager::OnSave();
}

}  // namespace common
