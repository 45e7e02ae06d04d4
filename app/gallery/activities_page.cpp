/*
 * Runs a forty-second demo activity with a button to start it again and one to pick flowers.
 * Begin() resets the item count, replaces the activity control, and configures and binds a new
 * activity that starts from the current time. Pick() then counts a flower twice: in the game
 * statistics, which the page reads back, and in the saved total, which is delivered to
 * ShowFlowers(). Step() compares the activity's state with the one shown last, so that changes
 * caused by time alone reach the screen too.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "common/activities/net_stratrgy_base.h"
#include "common/statistics/game_statistics.h"
#include "engine/motion/tween.h"
#include "framework/time/date_time.h"

#include <fmt/chrono.h>

namespace app {

using namespace common;

namespace {
constexpr int fairId = 1, flower = 1;

/// The activity of the demo. It is announced immediately, starts after 10 seconds, and ends when ten flowers are picked
/// or the time is up.
PubActivityConfig FairFrom(DateTime now) {
    // The seconds are added before the conversion to calendar fields, so they carry over: 10
    // seconds after 12:00:55 ends in 120105.
    const auto date = [now](int seconds) {
        return fmt::format("{:%Y%m%d%H%M%S}", ToCalendar(now + std::chrono::seconds(seconds)));
    };
    PubActivityConfig row;
    row.id = fairId;
    row.open = 1;
    row.noticeType = row.launchType = row.closeType = {int(StatisticsEvent::Date)};
    row.noticeParams = {date(0)};
    row.noticeDes.key = "Begins in {0}";
    row.launchParams = {date(10)};
    row.overType = {int(StatisticsEvent::ItemsGet)};
    // Gives "1_10", the item and the amount. The item has to be the one that Pick() counts.
    row.overParams = {fmt::format("{}_10", flower)};
    row.closeParams = {date(40)};
    return row;
}

class Fair : public ActivityBase {};

/// The total of all fairs so far.
struct FairData {
    int flowers = 0;
};
DESCRIBE(FairData, flowers)

class FairManager : public RecordManager<FairData> {
public:
    FairManager() : RecordManager("GalleryFair") {}
};

class FairStratrgy : public NetStratrgyBase<FairManager, Fair, FairData> {
public:
    /// Picks a flower. There are flowers only while the fair is on.
    void Pick() {
        if (Activity()->State() != ActivityState::Launch) return;
        // The count is raised before Deliver(), because ShowFlowers() leads to ShowState(), which
        // reads it back.
        GameStatistics::Instance().AddEventCount(StatisticsEvent::ItemsGet, flower, 1);
        ++moduleData->flowers;
        Deliver(*moduleData);
        DataManagerPool::Instance().SaveSoon();
    }

private:
    void OnInitData() override { Deliver(mgr->data); }
};

/// Replaces the save managers of a game.
struct DemoSave : Single<DemoSave> {
    GameStatisticsJsonData counted;
    ActivityData activities;
};

class ActivitiesPage : public Page {
    void Started() override {
        GameStatistics::Instance().Begin(DemoSave::Instance().counted);
        OnClick("btnBegin", [this] { Begin(); });
        OnClick("btnPick", [this] { fair.Pick(); });
        // Added here and not in Begin(), which runs again whenever btnBegin is pressed.
        DataManagerPool::Instance().AddModel(Owned<FairManager>(new FairManager()), true);
        Begin();
    }

    void Begin() {
        GameStatistics::Instance().ResetEventCount(StatisticsEvent::ItemsGet);
        GameSingles::Instance().Drop(ActivityControl::Instance());
        ActivityConfigMgr::Instance().SetActivities({FairFrom(LocalNow())});
        ActivityControl& activities = ActivityControl::Instance();
        activities.RegisterActivity<Fair>(fairId);
        // The assignment empties the stored record and yields that same record, so Begin()
        // receives the member of DemoSave and not a temporary.
        activities.Begin(DemoSave::Instance().activities = {});
        activities.BindActivity(fairId, Find<engine::Button>("btnFair"), &Find<engine::Text>("texFair"));
        fair.InitData(Bind<&ActivitiesPage::ShowFlowers>(this), fairId);
    }

    void Step(float) override {
        if (fair.Activity()->State() != shown) ShowState();
    }

    void ShowFlowers(const FairData& data) {
        Show("textFlowers", fmt::format("Flowers from all fairs: {}", data.flowers));
        ShowState();
    }

    void ShowState() {
        shown = fair.Activity()->State();
        const int64_t flowers = GameStatistics::Instance().EventCount(StatisticsEvent::ItemsGet, flower);
        // Indexed by the numeric value of the state, so the order has to match ActivityState, and
        // a state above 4 would need another word.
        constexpr std::string_view words[] = {"", "Closed", "Announced", "On", "Over"};
        Show("textState", fmt::format("{}, {} of 10 flowers", words[int(shown)], flowers));
        Find<engine::Button>("btnPick").SetUsable(shown == ActivityState::Launch);
    }

    FairStratrgy fair;
    ActivityState shown{};
};
}  // namespace

void BeginActivitiesPage(Object& page) { page.Add<ActivitiesPage>(); }

}  // namespace app
