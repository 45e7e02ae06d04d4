/*
 * Tests the statistics of the common module and the activities that depend on them. The fixture
 * Statistics simulates visits: it saves, shuts the framework down, moves the clock and loads the
 * save again. Activities builds on it with one table row, which a test fills with conditions
 * before Begin puts it into effect. Counted events or passing time then move the activity through
 * its states, and Fair writes down the callbacks in their order. The last test stands alone and
 * maps test groups.
 */
#include "common/activities/net_stratrgy_base.h"
#include "common/items/reward_data.h"
#include "common/start/ab_test.h"
#include "common/statistics/game_statistics.h"
#include "common/statistics/time_to_refresh_control.h"
#include "common/tables/merge_config_text.h"
#include "engine/kinds.h"
#include "engine/scene/template.h"
#include "framework/messages/global_event_type.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/screens.h"
#include "framework/screens/ui_module.h"
#include "framework/time/time_helper.h"
#include "tests/sdk/sdk_test.h"

#include <fmt/chrono.h>

namespace common {
namespace {

using enum StatisticsEvent;

// Plays one visit after another within a test. The manager outlives the shutdown in between, so
// only the text passed to Start decides what a new visit knows.
struct Statistics : SdkTest {
    void Start(const std::string& saved = "") { manager.UpdateDataCallBack(saved); }
    /// Closes the game and opens it again some days later, or earlier if the clock was ahead before.
    void ComeBack(int days) {
        // The save is taken before the shutdown, while the statistics of this visit still exist.
        manager.OnSave();
        const std::string saved = manager.ReadLocalData();
        GameFrameEntry::Shutdown();
        // The 64-bit factor is needed for longer gaps: 25 days are 2,160,000,000 ms, more than a
        // 32-bit int can hold.
        Clock::Set(Clock::WallTime() + days * int64_t(86'400'000));
        Start(saved);
        // At 60 frames a second this is a little more than one second, enough for work that is
        // done once a second.
        RunFrames(70);
    }
    static int64_t Count(StatisticsEvent event) { return GameStatistics::Instance().EventCount(event); }

    GameStatisticsManager manager;
};

// Loading must add to what was counted before it, and counts must then last over restarts on the
// same day, on later days and after the clock was set back.
TEST_F(Statistics, GrowWithPlayAndDays) {
    GameStatistics::Instance().AddEventCount(Chapter, 3);  // before the save has been read
    Start();
    platform->runningTime = 30;
    RunFrames(70);
    platform->runningTime = 0;  // counts from 0 again at the next start
    // The three messages together must count as one ad, as the table below expects.
    MsgDispatcher::SendMessage(GlobalEventType::ShowInterst);
    MsgDispatcher::SendMessage(GlobalEventType::AdsPlayCallBack, true);
    MsgDispatcher::SendMessage(GlobalEventType::AdsPlayCallBack, false);
    MsgDispatcher::SendMessage(ItemConst::Item_Change, 1000, int64_t(50));
    // A loss is counted as a positive number under its own event, so gains and losses don't cancel
    // out: 50 and 20, not 30.
    MsgDispatcher::SendMessage(ItemConst::Item_Change, 1000, int64_t(-20));
    const GameStatistics& statistics = GameStatistics::Instance();
    EXPECT_EQ(statistics.EventCount(ItemsGet, 1000), 50);
    EXPECT_EQ(statistics.EventCount(ItemsConsume, 1000), 20);

    struct Day {
        int later;
        int64_t days, sinceFirst, adsToday, ads, starts;
    };
    // Each row builds on the one before. The first day lies 0, 1, 1 + 5 = 6 and 6 - 3 = 3 days
    // back, while the login days go on from 1 to 4: a step back to another date is a new login day
    // too. The ad of the first day stays in the total but leaves the count of today. Starts begin
    // with 2, because Start was the first.
    for (const Day& day : {Day{0, 1, 0, 1, 1, 2}, {1, 2, 1, 0, 1, 3}, {5, 3, 6, 0, 1, 4}, {-3, 4, 3, 0, 1, 5}}) {
        ComeBack(day.later);
        EXPECT_EQ(Count(AddUpLoginDays), day.days) << day.later;
        EXPECT_EQ(Count(LaunchLoginDays), day.sinceFirst) << day.later;
        EXPECT_EQ(Count(TodayAD), day.adsToday) << day.later;
        EXPECT_EQ(Count(AddUpADTimes), day.ads) << day.later;
        EXPECT_EQ(Count(LoginTimes), day.starts) << day.later;
        EXPECT_EQ(Count(Chapter), 3);
        EXPECT_EQ(Count(AddUpOnlineTime), 30);
    }
}

TEST_F(Statistics, CountThisVisitAlsoInARecordFromAnotherDevice) {
    Start();
    RunFrames(70);
    manager.OnSave();
    const std::string fromOtherDevice = manager.ReadLocalData();
    ComeBack(1);
    // The record arrives in the middle of a visit, without a restart. It knows one day and one
    // start, and the present visit has to be added to it, which makes two of each.
    manager.UpdateDataCallBack(fromOtherDevice);
    RunFrames(70);
    EXPECT_EQ(Count(AddUpLoginDays), 2);
    EXPECT_EQ(Count(LoginTimes), 2);
}

// An exception from a listener must not keep the statistics from counting the next day. One
// failing listener waits for the date event, the other for the daily refresh at 0:00.
TEST_F(Statistics, GoOnWhenAListenerFails) {
    Start();
    const auto fail = [](auto) { throw std::runtime_error("no listener"); };
    CommonMsgDispatcher::AddEventListener(GameStatistics::MessageKey(Date), {&manager, fail});
    TimeToRefreshControl::Instance().AddRefreshHandle(0, 0, {&manager, fail});
    for (const int day : {1, 2}) {
        RunFrames(130);
        EXPECT_EQ(Count(AddUpLoginDays), day);
        // Moving the clock after the check lets the second pass meet a new day, so it expects 2.
        Clock::Set(Clock::WallTime() + 86'400'000);
    }
}

// The boundary is the latest full period before the given time, shifted by the hour of the
// refresh. Times are in milliseconds, but the period is in seconds, hence the factor 1000 below.
TEST_F(Statistics, FindTheTimeOfTheLastRefresh) {
    const auto at = [](int day, int hour, int minute) {
        return TimeHelper::ToTimestampLong(DateTime(std::chrono::local_days(std::chrono::year(2027) / 3 / day)) +
                                           std::chrono::hours(hour) + std::chrono::minutes(minute));
    };
    constexpr int hour = 3600, day = TimeToRefreshControl::day;
    EXPECT_EQ(TimeToRefreshControl::LastBoundary(at(2, 9, 13), 0, day), at(2, 0, 0));
    // At 3:59 the refresh of 4:00 is still to come, so the last one was on the day before.
    EXPECT_EQ(TimeToRefreshControl::LastBoundary(at(1, 3, 59), 4, day), at(1, 4, 0) - day * 1000);
    EXPECT_EQ(TimeToRefreshControl::LastBoundary(at(2, 9, 13), 0, hour), at(2, 9, 0));
}

// ---- activities

constexpr int fair = 7;

// Records its callbacks as words. The text is static because the control creates the object itself
// and a restart replaces it, while the test wants the steps of both.
struct Fair : ActivityBase {
    void OnNotice() override { steps += "notice "; }
    void OnLaunch() override { steps += "launch "; }
    void OnLaunchPopUp() override { steps += "waits "; }
    void OnOver() override { steps += "over "; }
    void OnNewRound() override { steps += "again "; }
    static inline std::string steps;
    // Reading also empties the record, so the next check sees just what came after this one.
    static std::string Take() { return std::exchange(steps, {}); }
};

struct Activities : Statistics {
    Activities() {
        // The static record outlives the fixture, so steps from an earlier test are dropped first.
        Fair::Take();
        Start();
        row.id = fair;
        row.open = 1;
    }
    // Opens the game again on the same day with the present row. The table and the type have to be
    // known before the save is read, because that is when the states are worked out.
    void Begin(const std::string& saved = "") {
        ComeBack(0);
        ActivityConfigMgr::Instance().SetActivities({row});
        ActivityControl::Instance().RegisterActivity<Fair>(fair);
        activities.UpdateDataCallBack(saved);
    }
    static ActivityState State() { return ActivityControl::Instance().GetActivity<Fair>(fair)->State(); }

    PubActivityConfig row;
    ActivityManager activities;
};

// Follows one activity from closed to over, then through two more rounds. Where several conditions
// are given, all must hold: 10 chapters alone reach the notice, which needs 5, but the launch also
// needs 50 of item 1000.
TEST_F(Activities, StartAndEndByTheirConditions) {
    row.noticeType = {int(Chapter)}, row.noticeParams = {"5"};
    row.launchType = {int(Chapter), int(ItemsGet)}, row.launchParams = {"10", "1000_50"};
    row.overType = {int(AddUpADTimes)}, row.overParams = {"1"};
    Begin();
    const auto count = [](auto... what) { GameStatistics::Instance().AddEventCount(what...); };
    EXPECT_EQ(State(), ActivityState::Close);
    count(Chapter, 10);
    EXPECT_EQ(State(), ActivityState::Notice);
    count(ItemsGet, 1001, 50);
    EXPECT_EQ(State(), ActivityState::Notice) << "these events are for another item";
    count(ItemsGet, 1000, 50);
    EXPECT_EQ(State(), ActivityState::Launch);
    // A launch is itself counted as an event under the activity's id, so other activities can wait
    // for it.
    EXPECT_EQ(GameStatistics::Instance().EventCount(ActivityLaunchTimes, fair), 1);

    activities.OnSave();
    Begin(activities.ReadLocalData());
    EXPECT_EQ(State(), ActivityState::Launch);
    count(AddUpADTimes, 1);
    // The second "waits" comes from the restart, which repeats the wait for the screen but not the
    // launch.
    EXPECT_EQ(Fair::Take(), "notice launch waits waits over ")
        << "its screen has not been shown yet, and the restart doesn't change that";

    row.uniqueId = "second";
    activities.OnSave();
    Begin(activities.ReadLocalData());
    // A new uniqueId begins a new round, but the one ad counted so far already fulfils its end
    // condition, so nothing follows. The third round asks for two ads and therefore runs.
    EXPECT_EQ(Fair::Take(), "again ");

    row.uniqueId = "third", row.overParams = {"2"};
    activities.OnSave();
    Begin(activities.ReadLocalData());
    EXPECT_TRUE(Fair::Take().starts_with("again notice launch waits ")) << "its screen is shown again";
}

struct FairData {
    int flowers = 3;
};
DESCRIBE(FairData, flowers)
struct FairManager : RecordManager<FairData> {
    FairManager() : RecordManager("FairManager") {}
};
struct FairStratrgy : NetStratrgyBase<FairManager, Fair, FairData> {
    void OnInitData() override { Deliver(mgr->data); }
};

// An id without a row must leave the callback uncalled and the activity null. The same strategy
// can then still be initialised with a valid id.
TEST_F(Activities, DeliverTheirDataOnlyIfTheTableHasThem) {
    Begin();
    DataManagerPool::Instance().AddModel(Owned<FairManager>(new FairManager()), true);
    int shown = 0;
    FairStratrgy stratrgy;
    const FairStratrgy::UpdateData show(&stratrgy, [&](const FairData& data) { shown = data.flowers; });
    stratrgy.InitData(show, fair + 1);
    EXPECT_EQ(shown, 0);
    EXPECT_EQ(stratrgy.Activity(), nullptr);
    stratrgy.InitData(show, fair);
    EXPECT_EQ(shown, 3);
    EXPECT_EQ(stratrgy.Activity(), ActivityControl::Instance().GetActivity<Fair>(fair));
}

struct SmallFair : ActivityBase {};
// The number makes each screen a type of its own, so GetUI can tell them apart.
template <int fair>
struct NoticeUI : BaseUI {};

// Two activities want to show their notice at the same time. The screens must come one after the
// other, once per player, and the launch screen only at the moment that its row names.
TEST_F(Activities, AnnounceThemselvesOnceAndTheMostImportantFirst) {
    constexpr int smallFair = fair + 1;
    row.launchType = {int(Chapter)}, row.launchParams = {"10"};
    row.noticeAutoPop = 1;
    row.launchPopType = ActivityPopType::Settle;
    row.popPriority = 5, row.btnPriority = 2;
    PubActivityConfig smaller = row;
    smaller.id = smallFair;
    smaller.popPriority = 3, smaller.btnPriority = 1;

    RegisterEngineKinds();
    // The capture copies the present reader before the assignment replaces it, so other names
    // still reach it. The screens of this test have no files and get an empty rectangle.
    Templates::Instance().read = [packed = Templates::Instance().read](std::string_view name) {
        return name.starts_with("ui/Test/") ? std::optional<std::string>("<Rect/>") : packed(name);
    };
    Screens::Register<NoticeUI<fair>>("Test/FairUI");
    Screens::Register<NoticeUI<smallFair>>("Test/SmallFairUI");
    Screens::Register<NoticeUI<0>>("Test/OpeningUI");
    const auto begin = [&](const std::string& saved) {
        ComeBack(0);
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
        ActivityConfigMgr::Instance().SetActivities({row, smaller});
        ActivityControl& control = ActivityControl::Instance();
        control.RegisterActivity<Fair>(fair);
        control.RegisterActivity<SmallFair>(smallFair);
        // The first name is the screen of the notice, the second that of the launch; an empty one
        // means that there is none.
        control.BindPopUI(fair, {"FairUI", "OpeningUI"});
        control.BindPopUI(smallFair, {"SmallFairUI", ""});
        activities.UpdateDataCallBack(saved);
        RunFrames(100);
    };

    begin("");
    BaseUI* const first = UIModule::GetUI<NoticeUI<fair>>();
    ASSERT_TRUE(first);
    // The fair has the higher popPriority, 5 against 3, so the small one has to wait until its
    // screen is closed.
    EXPECT_FALSE(UIModule::GetUI<NoticeUI<smallFair>>());
    first->CloseSelf();
    RunFrames(100);
    EXPECT_TRUE(UIModule::GetUI<NoticeUI<smallFair>>());

    activities.OnSave();
    begin(activities.ReadLocalData());
    EXPECT_TRUE(UIModule::UIList().empty()) << "the player has seen both screens";

    Object& corner = Object::Create("corner");
    // The button of the fair is created first, yet the other must end up in front: for buttons the
    // lower btnPriority wins, 1 before 2.
    for (const int id : {fair, smallFair})
        ActivityControl::Instance().BindActivity(id, Object::Create(std::to_string(id), &corner).Add<Button>());
    EXPECT_EQ(corner.Child(0).name, std::to_string(smallFair)) << "its button comes first";

    GameStatistics::Instance().AddEventCount(Chapter, 10);
    // MainPanel must come first: once Settle has opened the screen, it would still be found at the
    // other moment.
    for (const ActivityPopType moment : {ActivityPopType::MainPanel, ActivityPopType::Settle}) {
        ActivityControl::Instance().ActivityPopLaunchUI(moment);
        EXPECT_EQ(UIModule::GetUI<NoticeUI<0>>() != nullptr, moment == row.launchPopType);
    }
}

TEST_F(Activities, OneMayWaitForAnotherWhateverTheirOrder) {
    // The condition "8_1" means one launch of activity 8, which comes second in the table. A
    // single event therefore has to take effect twice: it launches 8, and that launch launches 7.
    row.launchType = {int(ActivityLaunchTimes)}, row.launchParams = {fmt::format("{}_1", fair + 1)};
    PubActivityConfig first = row;
    first.id = fair + 1;
    first.launchType = {int(Chapter)}, first.launchParams = {"10"};
    ComeBack(0);
    ActivityConfigMgr::Instance().SetActivities({row, first});
    ActivityControl::Instance().RegisterActivity<Fair>(fair);
    ActivityControl::Instance().RegisterActivity<SmallFair>(fair + 1);
    activities.UpdateDataCallBack("");
    GameStatistics::Instance().AddEventCount(Chapter, 10);
    EXPECT_EQ(State(), ActivityState::Launch);
}

TEST_F(Activities, OneThatFailsDoesNotStopTheOthers) {
    struct Clumsy : ActivityBase {
        void OnLaunch() override { throw std::runtime_error("the tent is gone"); }
    };
    row.launchType = {int(Chapter)}, row.launchParams = {"10"};
    PubActivityConfig first = row;
    first.id = fair - 1;
    first.launchParams = {"5"};
    // The failing activity is first in the table and launches at 5 chapters, before the other one,
    // which needs 10. The exception must neither reach the code that counts the event nor stop the
    // later launch.
    ComeBack(0);
    ActivityConfigMgr::Instance().SetActivities({first, row});
    ActivityControl::Instance().RegisterActivity<Clumsy>(fair - 1);
    ActivityControl::Instance().RegisterActivity<Fair>(fair);
    activities.UpdateDataCallBack("");
    EXPECT_NO_THROW(GameStatistics::Instance().AddEventCount(Chapter, 5));
    GameStatistics::Instance().AddEventCount(Chapter, 5);
    EXPECT_EQ(State(), ActivityState::Launch);
}

// With the launch 63 minutes away and a limit of 60, the activity stays closed after 2 minutes,
// when 61 are left, and gives notice by the seventh, when 56 are left.
TEST_F(Activities, OneMayStayClosedUntilItsBeginningIsNear) {
    const DateTime launch = LocalNow() + std::chrono::minutes(63);
    row.launchType = {int(Date)}, row.launchParams = {fmt::format("{:%Y%m%d%H%M%S}", ToCalendar(launch))};
    row.closeType = {int(BeforeUnlockMinute)}, row.closeParams = {fmt::format("{}_60", fair)};
    Begin();
    // In frames: 60 a second for 60 seconds.
    constexpr int minute = 60 * 60;
    RunFrames(2 * minute);
    EXPECT_EQ(Fair::Take(), "");
    RunFrames(5 * minute);
    EXPECT_EQ(Fair::Take(), "notice ");
}

// The launch condition is never met, so after one minute of notice the activity closes. That must
// not be final: a new uniqueId brings the notice again.
TEST_F(Activities, OneThatClosesSomeMinutesAfterItsNoticeHasANextRound) {
    row.uniqueId = "first";
    row.launchType = {int(Chapter)}, row.launchParams = {"10"};
    row.closeType = {int(LaterWarmUpMinute)}, row.closeParams = {fmt::format("{}_1", fair)};
    Begin();
    RunFrames(3 * 60 * 60);
    EXPECT_EQ(Fair::Take(), "notice ");
    EXPECT_EQ(State(), ActivityState::Close);
    row.uniqueId = "second";
    activities.OnSave();
    Begin(activities.ReadLocalData());
    EXPECT_EQ(Fair::Take(), "again notice ");
}

// The delay counts from the notice, whose time must be part of the save. After the restart the
// activity is still launched and only waits for its screen.
TEST_F(Activities, LaunchedMinutesAfterTheirNoticeSurviveARestart) {
    row.uniqueId = "first";
    row.launchType = {int(LaterWarmUpMinute)}, row.launchParams = {fmt::format("{}_1", fair)};
    Begin();
    RunFrames(3 * 60 * 60);
    for (const char* steps : {"notice launch waits ", "waits "}) {
        EXPECT_EQ(Fair::Take(), steps);
        activities.OnSave();
        Begin(activities.ReadLocalData());
    }
    row.uniqueId = "second";
    Begin(activities.ReadLocalData());
    // The new round has a notice of its own, so its minute starts again and it can't be launched
    // yet.
    EXPECT_EQ(State(), ActivityState::Notice);
}

// A round lasts two days from its launch. Each new round must count from its own launch, even if
// the former one was cut short after a day.
TEST_F(Activities, ThoseThatLastSomeDaysStartAgainInTheNextRound) {
    constexpr int64_t day = 86'400'000;
    row.uniqueId = "first";
    row.overType = {int(ActivityLaunchArrDays)}, row.overParams = {fmt::format("{}_2", fair)};
    Begin();
    // Each call moves the clock on by a day, so the order of the checks below is part of the test.
    const auto isOverADayLater = [] {
        Clock::Set(Clock::WallTime() + day);
        RunFrames(70);
        return State() == ActivityState::Over;
    };
    EXPECT_FALSE(isOverADayLater());
    EXPECT_TRUE(isOverADayLater());
    for (const char* round : {"second", "third"}) {  // the second is still running when the third begins
        row.uniqueId = round;
        activities.OnSave();
        Begin(activities.ReadLocalData());
        EXPECT_EQ(State(), ActivityState::Launch) << round;
        EXPECT_FALSE(isOverADayLater()) << round;
    }
    EXPECT_TRUE(isOverADayLater());
}

TEST_F(Activities, AnInvalidDateNeverComes) {
    struct Case {
        std::string date;
        ActivityState state;
    };
    // The first date has passed and the second is far ahead. The other two can't be read, one for
    // its hyphens and one for its month 13; they must count as not reached rather than as long
    // past.
    for (const Case& each : {Case{"20251231000000", ActivityState::Launch},
                             {"20990101000000", ActivityState::Close},
                             {"2025-12-31", ActivityState::Close},
                             {"20251331000000", ActivityState::Close}}) {
        row.noticeType = row.launchType = {int(Date)};
        row.noticeParams = row.launchParams = {each.date};
        Begin();
        EXPECT_EQ(State(), each.state) << each.date;
    }
}

TEST_F(Activities, AnOnlineTableWithAnInvalidRowIsIgnored) {
    row.overType = {int(Chapter)}, row.overParams = {"1"};
    Json sound = ToJson(row), broken = sound;
    // The row now has a condition type without a parameter for it. One such row makes the whole
    // table invalid, so the sound row beside it is not taken either, and the count is 0 instead of
    // 1.
    broken["overParams"] = Json::array();
    for (const auto& [rows, count] : {std::pair(Json::array({sound}), 1), {Json::array({sound, broken}), 0}}) {
        platform->online["common_ActivityConfig"] = "text before " + Json{{"Datas", rows}}.dump();
        // Without this the next call would return the table of the case before.
        ActivityConfigMgr::Instance().Vanish();
        EXPECT_EQ(ActivityConfigMgr::Instance().Activities().Count(), count);
    }
}

TEST_F(Activities, RowsThatArriveLaterDoNotReplaceExistingOnes) {
    ConfigTable<PubActivityConfig> table;
    // Changes the shared row but not its id, so both texts describe the same row with different
    // areas.
    const auto text = [&](int areaID) {
        row.areaID = areaID;
        return "v2 " + Json{{"Datas", {ToJson(row)}}}.dump();
    };
    EXPECT_EQ(MergeConfigText(table, text(3)), "");
    // A known id is not an error: the merge succeeds, and the row from the first text stays.
    EXPECT_EQ(MergeConfigText(table, text(4)), "");
    ASSERT_EQ(table.Count(), 1);
    EXPECT_EQ(table.Find(row.id)->areaID, 3);
    for (const char* broken : {"", "no table", "{", R"({"Datas":[{"id":"x"}]})"})
        EXPECT_NE(MergeConfigText(table, broken), "") << broken;
    EXPECT_EQ(table.Count(), 1);
}

// ---- test groups

TEST(TestGroups, AreMappedToThoseOfANewVersion) {
    // The new version has the groups A and D, and its mapping sends B to D and D to A.
    constexpr int A = 0, B = 1, D = 3, F = 5, none = -1;
    const ABMappingData mapping{.currentABelements = {A, D}, .mappingItemDatas = {{B, D}, {D, A}}};
    struct Case {
        int before;
        bool isUpdate;
        int now;
    };
    // Without an update a group stays if it still exists, and is lost otherwise, as F is. With an
    // update the mapping comes first, so D becomes A although D exists too, while A has no entry
    // and stays. A player without a group doesn't get one.
    for (const Case& each :
         {Case{D, false, D}, {F, false, none}, {B, true, D}, {D, true, A}, {A, true, A}, {none, true, none}})
        EXPECT_EQ(SettleChannel(mapping, each.before, each.isUpdate), each.now) << each.before;
    // An entry from none catches groups that have no entry of their own and no longer exist, such
    // as B here.
    EXPECT_EQ(SettleChannel({.currentABelements = {A, D}, .mappingItemDatas = {{none, D}}}, B, true), D);
}

}  // namespace
}  // namespace common
