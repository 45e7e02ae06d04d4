/*
 * Tests two daily modes. The Flower tests drive the rules directly through a simulated year and
 * check the choice of levels, the progress and the boxes; one of them checks how grades follow
 * from the player's level. The DailyRun tests play through the screens instead: they move the
 * clock, win levels, interrupt or kill the game on the way, and compare coins, boxes and windows
 * with what the player should find.
 */
#include "engine/ui/canvas.h"
#include "framework/screens/ui_module.h"
#include "tests/pictures.h"
#include "tests/watersort/side_modes.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/dailies/dairly_level_control.h"
#include "watersort/extras/dailies/every_chall_level_ctrl.h"

#include <set>

namespace watersort {
namespace {

using DailyRun = AlternativeModes;

TEST(Flower, CountsOnlyFinishedDays) {
    Game game(2);
    FlowerDays days;
    const FlowerRules rules(days);
    const LazyLevelTable table(LevelConfigType::LevelChallConfig);
    const LevelTable& levels = table.Rows();
    const int length = FlowerRules::Length();
    std::set<int> given;
    int played = 0, masks = 0, boxes = 0, due = 0;
    // Of the 365 days, 73 are missed, which leaves 292 days of play. A missed day must neither
    // advance the progress nor reset it.
    for (int day = 0; day < 365; ++day) {
        GoToDay(day);
        // This comes before the check for missed days, because the next round can become due on a
        // day without play. Boxes that are still closed are opened before GoOn() sets the progress
        // back.
        if (rules.IsNextDue()) {
            for (const int stage : rules.DueBoxes()) due += rules.Open(stage);
            rules.GoOn();
            EXPECT_EQ(rules.Progress(), played % length);
        }
        if (day % 5 == 3) continue;  // missed
        rules.ChooseLevel(levels, 30);
        const int level = days.curRealLevelIndex;
        EXPECT_FALSE(rules.ChooseLevel(levels, 30)) << "a level must be chosen only once a day";
        // The counter goes up here, inside the condition, on each day of play. The test for
        // repetition covers just the first uniqueLevelD levels; later ones may come again.
        if (played++ < Setting().uniqueLevelD)
            EXPECT_TRUE(given.insert(level).second) << "levels must not be repeated so soon";
        masks += days.isMaskLevel;
        EXPECT_EQ(days.curLevelIndex, played);
        EXPECT_FALSE(days.IsDone());
        rules.Finish();
        // The second call must change nothing, or the progress checked below would be one too
        // high.
        rules.Finish();
        EXPECT_TRUE(days.IsDone());
        // A finished round stays at its full length until GoOn(); it doesn't fall back to 0 by
        // itself.
        EXPECT_EQ(rules.Progress(), (played - 1) % length + 1);
        EXPECT_EQ(rules.IsFirstRound(), played <= length);
        // In every second round the player opens no boxes.
        for (const int stage : FlowerRules::Stages())
            if ((played - 1) / length % 2 == 0) boxes += rules.Open(stage);
    }
    // Rounds count from 0, and the player opens the boxes of the even ones. After five full
    // rounds, these are rounds 0, 2 and 4, while 1 and 3 were left to the rules: (5 + 1) / 2 = 3
    // and 5 / 2 = 2. A sixth round that has begun may add boxes, hence the "at least" for the
    // first number.
    const int rounds = played / length;
    ASSERT_GT(rounds, 3);
    EXPECT_EQ(due, rounds / 2 * int(FlowerRules::Stages().size()))
        << "boxes that were left closed must be opened before the next round";
    EXPECT_GE(boxes, (rounds + 1) / 2 * int(FlowerRules::Stages().size()));
    EXPECT_GT(masks, played / 6);
    // The clock goes back from day 364 to day 100.
    GoToDay(100);
    EXPECT_TRUE(rules.IsNextDue()) << "after a wrong clock, the player must not wait for a year";
}

TEST(Flower, GetsHarderWithThePlayersProgress) {
    // A line holds from its level up to the next one, and a level below the first line uses that
    // line too. For level 120, the x and the second 2 are dropped, which leaves 1 and 2. The 4 of
    // the last line isn't accepted, so level 5000 falls back to grade 1.
    const std::vector<std::string> lines = {"1_1", "50_1/2/x/2", "200_3", "1000_4"};
    const std::vector<int> gentle = {1}, steady = {1, 2}, hard = {3};
    for (const auto& [level, grades] : {std::pair(0, gentle), {49, gentle}, {120, steady}, {999, hard}, {5000, gentle}})
        EXPECT_EQ(GradesFor(level, lines), grades) << level;
}

TEST_F(DailyRun, ComesAfterItsPauseAndKeepsItsBoxes) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("DairlyModelUnlockPopUI/btnOK", 22, LevelModelType::DairlyChallLevel));
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnDairlyModel", "DairlyChallLevelUI/btnOK"));
    Clock::Advance(Setting().DailyLevelFirstReTime);
    game->driver.Run(2);
    EXPECT_FALSE(HomePopUps::Instance().IsWaiting())
        << "no message must wait, because the player already sees that the run has begun";
    Clock::Advance(Setting().DailyLevelTimeCount);
    game->driver.Run(2);
    EXPECT_GT(DairlyLevelControl::Instance().CurTimeDown(), 0)
        << "the countdown must not run out before the player starts";
    DataManagerPool::Of<DairlyLevelManager>().data.curLevelIds.back() = -1;  // as if an update had removed this level
    for (int level = 1; level <= Setting().DailyLevelNum; ++level) {
        ASSERT_TRUE(Shows("DairlyChallLevelUI/btnStart")) << level;
        ASSERT_TRUE(game->TapUntil("DairlyChallLevelUI/btnStart", [&] { return game->IsReady(); })) << level;
        if (level == 1) ASSERT_NO_FATAL_FAILURE(Interrupt());
        // Read before the win, so that the comparison after the kill in level 1 also shows that
        // the coins are neither lost nor paid twice.
        const int coins = Purse::CurCoinNum();
        ASSERT_TRUE(game->Win()) << level;
        if (level == 1) Kill();
        ASSERT_TRUE(Shows("GameSettle_DairlyModeUI")) << level;
        EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
        ASSERT_TRUE(TapTo("GameSettle_DairlyModeUI/btnNext", "HomeMenuUI/btnStart")) << level;
    }
    ASSERT_TRUE(Shows("DairlyChallLevelUI/btnOK"));
    DairlyLevelControl& run = DairlyLevelControl::Instance();
    const int box = run.Stages().front();
    EXPECT_TRUE(run.IsWaiting(box));
    ASSERT_TRUE(
        game->TapUntil("DairlyChallLevelUI/btnOK", [&] { return !game->driver.IsShown("DairlyChallLevelUI"); }));
    // Once the window with the reward is closed, the run goes back to the state before its start.
    EXPECT_EQ(run.Refresh(), DairlyState::Pre);
    EXPECT_FALSE(run.IsReached(box)) << "the boxes must be reset with the new levels";
}

TEST_F(DailyRun, ATapBesideABoxClosesItsBubble) {
    Start(2);
    GoHome(41);
    EveryChallLevelCrtl::Instance().EnterModel();
    UIModule::CloseForName("HomeMenuUI");
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(Shows("GameSettle_DairlyModeUI/imgGiftCloseIcon"));
    // SeenAt() compares what is drawn, so drawing must be on before the bubble opens. IsShown()
    // alone wouldn't tell whether a window covers the bubble.
    game->driver.DrawPixels();
    game->driver.Run(2);
    ASSERT_TRUE(game->driver.Tap("GameSettle_DairlyModeUI/imgGiftCloseIcon"));
    game->driver.Run(.5);
    ASSERT_TRUE(game->driver.IsShown("objReward"));
    // A point on the bubble, taken while it is open. The same point must look different after it
    // has closed.
    const Vec2 edge = Canvas::ToScreen(*game->driver.Find("objReward"), {0, 6});
    const auto bubble = SeenAt(edge);
    game->driver.TapAt(.5, .04);
    game->driver.Run(.5);
    EXPECT_FALSE(game->driver.IsShown("objReward"));
    EXPECT_NE(bubble, SeenAt(edge)) << "the bubble was hidden behind the window";
}

}  // namespace
}  // namespace watersort
