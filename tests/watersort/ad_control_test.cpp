/*
 * Drives the control that decides when ads appear, on a platform that only records, and checks
 * what that platform was asked to show or report. Each test first calls Begin, which fills the
 * tables and settings, registers the data managers and initialises the two controls, and then
 * feeds in level ends, times or counts. Results are read from the recorded interstitials and
 * events, from the saved data or from the log.
 */
#include "watersort/player/ads/ad_control.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/game_path.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/pause/pause_hold.h"
#include "framework/screens/screens.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/evaluate_ui.h"
#include "tests/sdk/sdk_test.h"
#include "watersort/base/switches/process_config.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/tasks/task_manager.h"

namespace watersort {
namespace {

/// The game's ads, on a platform that records what it is asked for.
class AdControlTest : public sdk::SdkTest {
protected:
    /// Starts with these online parameters, by the IDs of their rows.
    void Begin(const std::map<int, std::string>& parameters) {
        GamePath::Instance().FindMineGamePath();
        GameFrameMono::Init();
        for (int id = 1001; id <= 1005; ++id) {
            const auto found = parameters.find(id);
            // All five rows are added even if a test names none of them, and a row that is left
            // out gets an empty default.
            TableOf<OnlineValueConfig>().Add({.ID = id,
                                              .OnlineKey = std::to_string(id),
                                              .defaultValue = found == parameters.end() ? "" : found->second});
        }
        Setting().CoinItem = 7;
        Setting().RaceLvActivityName = "race";
        NameActivity(ActivityLevelType::RaceLevel, &SettingConfig::RaceLvActivityName);
        auto& pool = DataManagerPool::Instance();
        pool.AddModel(Owned<LevelManager>(new LevelManager()), true);
        pool.AddModel(Owned<ADManager>(new ADManager()), true);
        pool.AddModel(Owned<TaskManager>(new TaskManager()), true);
        // The controls are initialised last, once the tables, settings and data managers are in
        // place.
        levels.OnInit();
        ads.OnInit();
        levels.CurLevelModelType = LevelModelType::NormalModel;
    }
    void PlayLevel(int level) {
        // Both indexes move together, so the level counts as the newest one and not as an old one
        // played again.
        levels.Data().curleveIndex = levels.Data().curMaxLevelIndex = level;
        ads.ShowInsertAD();
    }
    /// Plays twelve levels, and returns those after which an ad was shown.
    std::string PlayTwelveLevels() {
        std::string shown;
        for (int level = 1; level <= 12; ++level) {
            PlayLevel(level);
            // The exchange empties the record, so an ad counts only for the level that has just
            // ended.
            if (!std::exchange(platform->interstitials, {}).empty()) shown += std::to_string(level) + " ";
        }
        return shown;
    }

    AdControl& ads = AdControl::Instance();
    LevelControl& levels = LevelControl::Instance();
};

TEST_F(AdControlTest, FromLevelFiveOnEveryThirdLevelEndsWithAnAd) {
    Begin({{1002, "1_0_30_5_100_0_7"}});
    EXPECT_EQ(PlayTwelveLevels(), "5 8 11 ");
}

TEST_F(AdControlTest, TheRequestForARatingReplacesAnAd) {
    Begin({{1002, "1_0_8_5_100_0_7"}});
    Screens::Register<EvaluateUI>("EvaluateUI");
    platform->runningTime = 1000;
    // Level 8 would have had an ad. The next one still comes at 11 and not at 9, so the request
    // restarts the count of three as an ad would.
    EXPECT_EQ(PlayTwelveLevels(), "5 11 ");
}

TEST_F(AdControlTest, CountersAreSaved) {
    Begin({{1002, "1_0_30_5_100_0_7"}, {1001, "30000"}});
    PlayLevel(5);
    // Level 5 shows the first ad and level 6 shows none, which leaves one level end since that ad.
    PlayLevel(6);
    ads.ShowCupComInsertADByTime();
    ads.Updata(1, 12.3456f);
    ADManager& saved = DataManagerPool::Of<ADManager>();
    saved.OnSave();
    // Seconds are saved as whole milliseconds with the rest cut off: 12.3456 becomes 12345 and
    // returns as 12.345.
    EXPECT_EQ(saved.data.lastShowCupInsertADT, 12345);
    // Clearing the data proves that the values checked below come from storage.
    saved.data = {};
    saved.OnInit();
    EXPECT_EQ(saved.data.culLevelNumHaveGS, 1);
    EXPECT_EQ(saved.lastSpT, 12.345);
}

TEST_F(AdControlTest, ALevelIsReportedFromStartToEnd) {
    Begin({});
    levels.Data().curleveIndex = 12;
    GameReports::ReportStartLeve();
    {
        // The pause is reported when this object is made and the continuation when it is
        // destroyed, so its block must close before the level succeeds.
        const PauseHold notice;
    }
    GameReports::ReportLevelSucceed();
    EXPECT_EQ(platform->TakeEvents("mode_level"), "game_start:12 game_pause:12 game_continue:12 game_complete:12");

    Purse::AddCoin(5);
    // The failed purchase must leave no event in the list below.
    EXPECT_FALSE(Purse::UseCoin(1'000'000));
    GameReports::ReportActivityStart(ActivityLevelType::RaceLevel, 32, 36);
    GameReports::ReportActivityReward(ActivityLevelType::GiftLevel, 0);
    EXPECT_EQ(platform->TakeEvents("activity_name"), "item_get activity_start:race activity_reward");
}

TEST_F(AdControlTest, TheGiftComesOnceInALevel) {
    Begin({{1003, "1_3_1_0_0"}});
    ads.CountLevelStart();
    ads.CheckShowMvxGamingInsertControlInsertAD(2, 6);
    ads.ShowMvxGamingInsertControlInsertAD();
    const auto gifts = [&] { return log.Count("NComCupRewardUI"); };
    EXPECT_EQ(gifts(), 0);
    ads.CheckShowMvxGamingInsertControlInsertAD(3, 6);
    ads.ShowMvxGamingInsertControlInsertAD();
    // This counts log entries, and one request may write several, so the later count is compared
    // with this number and not with 1.
    const int first = gifts();
    EXPECT_GT(first, 0) << "the screen for the reward must be requested";
    ads.CheckShowMvxGamingInsertControlInsertAD(3, 6);
    ads.ShowMvxGamingInsertControlInsertAD();
    EXPECT_EQ(gifts(), first);
}

}  // namespace
}  // namespace watersort
