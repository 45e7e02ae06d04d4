/*
 * Plays the side modes from the home screen to their payment and runs their day rules against a
 * set clock. The board tests drive the real screens, kill or interrupt the game at awkward
 * moments, and compare the purse before and after. The day tests mostly work on the rules and
 * their records directly, without playing boards. Since the clock and the managers are shared, the
 * order of the clock changes within a test matters.
 */
#include "engine/core/clock.h"
#include "engine/ui/alpha_group.h"
#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "tests/watersort/promising_pour.h"
#include "tests/watersort/side_boards.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/dailies/every_chall_level_ctrl.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/player/items/purse.h"

#include <gmock/gmock.h>

#include <set>

namespace watersort {
namespace {

using testing::ElementsAre;

/// Noon of a day, so many days after 2026-03-01.
void GoToDay(int days) {
    // Months count from 0 and years from 1900. Days past the end of March carry over into later
    // months: 40 gives March 41, which is April 10.
    Clock::Set(Clock::FromLocal({.tm_hour = 12, .tm_mday = 1 + days, .tm_mon = 2, .tm_year = 126}));
}

// ---- each from home to its end and back

struct Road {
    LevelModelType mode;
    int level;                              ///< of the path, that brings it
    std::string_view popUp;                 ///< announces it
    std::vector<std::string_view> buttons;  ///< from home into its first level
    std::string_view end;                   ///< the last screen
};

class Modes : public SideBoards, public testing::WithParamInterface<Road> {};

// One run covers a mode's whole life. The coins are read just before the win, so the exact sums
// below fail if either restart pays again or loses the payment.
TEST_P(Modes, AreAnnouncedLostPlayedInterruptedAndPaidOnce) {
    const Road& road = GetParam();
    Start(2);
    ASSERT_TRUE(IsAnnounced(road.popUp, road.level, road.mode));
    // Each tap must bring up the next button of the road; the last one must bring up the board.
    for (size_t i = 0; i + 1 < road.buttons.size(); ++i) ASSERT_TRUE(TapTo(road.buttons[i], road.buttons[i + 1])) << i;
    ASSERT_TRUE(TapTo(road.buttons.back(), "cup0"));
    const LevelMode& mode = *LevelControl::Instance().CurMode();
    // A mode lacking either of these two screens has no way to lose, so that part is left out.
    const bool canBeLost = !mode.style.usedUp.empty() && !mode.style.lost.empty();
    // A fatal failure inside a helper ends only the helper; the wrapper ends the test as well.
    if (canBeLost) ASSERT_NO_FATAL_FAILURE(LoseAndTryAgain());
    ASSERT_NO_FATAL_FAILURE(Interrupt());

    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->Win());
    // The win must already be in the save here, because the end screen and its coins are expected
    // after the restart.
    Kill();  // between the last pour and the end
    ASSERT_TRUE(Shows(road.end));
    const int won = LevelControl::Instance().CurPassLvCoin();
    EXPECT_GT(won, 0);
    EXPECT_EQ(Purse::CurCoinNum(), coins + won);
    Kill();  // while it shows
    ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + won);
}

// Each row becomes a test of its own. A mode with an introduction lists that screen's button among
// the steps, as the trophies do.
const Road roads[] = {
    {LevelModelType::EveryChallLevel,
     22,
     "EveryChallUnlockPopUI/btnOK",
     {"btnNEveryChallModel", "EveryChallLevelUI/btnStart"},
     "GameSettle_DairlyModeUI"},
    {LevelModelType::TrophyChallLevel,
     51,
     "TrophyChallUnlockPopUI/btnOK",
     {"btnNThropyChallModel", "TrophyChaIntroUI/btnBack", "TrophyChallUI/btnStart"},
     "GameSettleUI"},
    {LevelModelType::EndgameLevel,
     57,
     "EndgameLevelUnlockPopUI/btnOK",
     {"btnEndgameLevelModel", "EndgameSelectUI/btnStart"},
     "Endgame_GameSettleUI"},
};
// The mode's name becomes the test's name, so two rows may not share a mode.
INSTANTIATE_TEST_SUITE_P(All, Modes, testing::ValuesIn(roads),
                         [](const auto& test) { return std::string(ToName(test.param.mode)); });

// ---- the endless board

class Endless : public SideBoards {
protected:
    void Enter() {
        Start(2);
        ASSERT_TRUE(IsAnnounced("EndLessUnlockPopUI/btnOK", 41, LevelModelType::EndlessTimeLevel));
        ASSERT_TRUE(game->TapUntil("btnEndLessModel", [&] { return game->IsReady(); }));
    }
    // The kept board is cleared first, so that the tubes given here take the place of the run's
    // own.
    void DealInstead(std::vector<std::string> waters) {
        *EndlessMode::Instance().KeptBoard() = {};
        game->Deal(std::move(waters));
    }
    /// Plays on until so many tubes have gone.
    void Complete(int tubes) {
        // The limit of 600 pours turns a run that gets nowhere into a failure instead of an
        // endless loop.
        for (int pours = 0; EndlessMode::Instance().ComCups() < tubes; ++pours) {
            ASSERT_LT(pours, 600);
            // Without a promising pour the tubes are rearranged by the item, used directly, and
            // the search goes on from the new board.
            const auto move = PromisingPour(game->Board().Tubes());
            if (move)
                game->Pour(*move);
            else
                MainFunUICtrl::Instance().rearrItemControl.UseDirect(1, false);
            ASSERT_TRUE(game->Rest());
            // The item may still block after the board has come to rest, and the next pour has to
            // wait for that.
            game->driver.RunUntil([&] { return !MainFunUICtrl::Instance().rearrItemControl.IsBlocking(); });
        }
    }
};

TEST_F(Endless, NewTubesComeAndTheRunOutlivesTheGame) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    const size_t first = game->Board().Tubes().size();
    ASSERT_NO_FATAL_FAILURE(Complete(20));
    EXPECT_EQ(Difference(game->Board()), "");
    // Gives the newest tubes time to appear before their alpha is checked.
    game->driver.Run(.5);
    for (const auto& cup : game->Board().Cups())
        EXPECT_EQ(cup->View().sceneObject->Get<AlphaGroup>()->alpha, 1) << "tube " << cup->Index() << " can't be seen";
    EXPECT_GE(game->Board().Tubes().size(), first);
    EXPECT_LE(int(game->Board().Tubes().size()), Setting().endlessDoubLim);
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    EXPECT_EQ(game->driver.TextOf("texComCupNumBefore"), std::to_string(EndlessMode::Instance().ComCups()));

    // Leaving by the settings differs from the interruption above: the player goes home and comes
    // back, and must find the same tubes.
    const std::vector<Tube> board = game->Board().Tubes();
    game->driver.Tap("btnSetting");
    ASSERT_TRUE(TapTo("SettingUI/btnExitGame", "HomeMenuUI/btnStart"));
    DismissGreeting(game->driver);
    ASSERT_TRUE(game->TapUntil("btnEndLessModel", [&] { return game->IsReady(); }));
    EXPECT_EQ(game->Board().Tubes(), board) << "it waits for the player";
}

TEST_F(Endless, AnUndoneStepSendsItsTubesBack) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    // The right end of each text is the top. Pouring tube 1 onto tube 0 adds the fourth 1, which
    // completes it and brings a new tube in its place.
    DealInstead({"1/1/1", "2/3/1", "3/3/2/2", "2"});
    const std::vector<Tube> board = game->Board().Tubes();
    game->Pour({1, 0});
    ASSERT_TRUE(game->Rest());
    const std::vector<Tube> after = game->Board().Tubes();
    ASSERT_EQ(EndlessMode::Instance().ComCups(), 1);
    ASSERT_TRUE(game->Board().Undo());
    EXPECT_EQ(game->Board().Tubes(), board);
    EXPECT_EQ(EndlessMode::Instance().ComCups(), 0);
    game->Pour({1, 0});
    ASSERT_TRUE(game->Rest());
    // If the new tube were drawn again, a player could undo and repeat a step until he liked the
    // result.
    EXPECT_EQ(game->Board().Tubes()[0], after[0]) << "the same tube comes again";
}

TEST_F(Endless, IsPaidToWhoStartsAnotherRun) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    ASSERT_NO_FATAL_FAILURE(Complete(3));
    // The count is read rather than taken as 3, since Complete stops at that number or above it.
    const int coins = Purse::CurCoinNum(), tubes = EndlessMode::Instance().ComCups();
    game->driver.Tap("btnSetting");
    ASSERT_TRUE(Shows("SettingUI/btnReplay"));
    game->driver.Run(.5);
    game->driver.Tap("SettingUI/btnReplay");
    ASSERT_TRUE(Shows("EndLessEndUI/btnNext"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelLimTCoinP);
    // The board alone is not enough to wait for: the end screen must have gone too.
    ASSERT_TRUE(game->TapUntil("EndLessEndUI/btnNext",
                               [&] { return !game->driver.IsShown("EndLessEndUI") && game->IsReady(); }));
    EXPECT_EQ(LevelControl::Instance().CurLevelModelType, LevelModelType::EndlessTimeLevel);
    EXPECT_EQ(EndlessMode::Instance().ComCups(), 0);
}

TEST_F(Endless, EndsPaidWhenItIsStuckForGood) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    ASSERT_NO_FATAL_FAILURE(Complete(3));
    // Uses up every restart the run begins with, so that a stuck board can only end it.
    for (int left = Setting().restartInitTimes; left > 0; --left) {
        game->driver.Tap("btnRestart");
        ASSERT_TRUE(Shows("EndlessRestartPopUI/btnRestart"));
        game->driver.Run(.4);
        game->driver.Tap("EndlessRestartPopUI/btnRestart");
        game->driver.Run(2);
        ASSERT_TRUE(game->Rest());
    }
    const int coins = Purse::CurCoinNum(), tubes = EndlessMode::Instance().ComCups();
    // Both tubes are full, so nothing can be poured.
    DealInstead({"1/2/1/2", "2/1/2/1"});
    // The board was swapped without a pour, so the check for a stuck board is asked for by hand.
    MainFunUICtrl::Instance().OnBoardChanged();
    ASSERT_TRUE(Shows("EndLessEndUI"));
    EXPECT_EQ(game->driver.TextOf("texStateTip"), LangModule::Get("Endless_Over")) << "no shuffle is promised";
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelLimTCoinP);
    ASSERT_TRUE(TapTo("EndLessEndUI/btnNext", "HomeMenuUI/btnStart"));
    DismissGreeting(game->driver);
    ASSERT_TRUE(game->TapUntil("btnEndLessModel", [&] { return game->IsReady(); }));
    EXPECT_EQ(EndlessMode::Instance().ComCups(), 0);
    // The run's count starts again at 0, but the best result outlives it.
    EXPECT_GE(EndlessMode::Instance().MaxComCupNum(), tubes);
}

// ---- a year of days

TEST(Days, TheFlowerCountsFinishedDaysAndNothingElse) {
    Game game(2);
    FlowerDays days;
    const FlowerRules rules(days);
    const LateLevels table(LevelConfigType::LevelChallConfig);
    const LevelTable& levels = table.Rows();
    const int length = FlowerRules::Length();
    std::set<int> given;
    // played counts the days with a level; boxes are those opened during a round, due those left
    // until the next one begins.
    int played = 0, masks = 0, boxes = 0, due = 0;
    for (int day = 0; day < 365; ++day) {
        GoToDay(day);
        // Boxes still closed are opened before GoOn moves the flower on. After a full round the
        // progress falls from length to 0, which is what played % length gives.
        if (rules.IsNextDue()) {
            for (const int stage : rules.DueBoxes()) due += rules.Open(stage);
            rules.GoOn();
            EXPECT_EQ(rules.Progress(), played % length);
        }
        // Days 3, 8, 13 and so on are skipped. They must neither break a round nor count in it, so
        // 292 of the 365 days are played.
        if (day % 5 == 3) continue;  // missed
        rules.ChooseLevel(levels, 30);
        const int level = days.curRealLevelIndex;
        EXPECT_FALSE(rules.ChooseLevel(levels, 30)) << "once a day";
        if (played++ < Setting().uniqueLevelD)
            EXPECT_TRUE(given.insert(level).second) << "no level comes again so soon";
        masks += days.isMaskLevel;
        EXPECT_EQ(days.curLevelIndex, played);
        EXPECT_FALSE(days.IsDone());
        rules.Finish();
        // Finishing the same day twice must not move the progress twice.
        rules.Finish();
        EXPECT_TRUE(days.IsDone());
        // Runs from 1 to length, not from 0, because a full round stays full until the next day.
        EXPECT_EQ(rules.Progress(), (played - 1) % length + 1);
        EXPECT_EQ(rules.IsFirstRound(), played <= length);
        // In each second round he opens none of them.
        for (const int stage : FlowerRules::Stages())
            if ((played - 1) / length % 2 == 0) boxes += rules.Open(stage);
    }
    const int rounds = played / length;
    ASSERT_GT(rounds, 3);
    // Rounds 2, 4 and so on leave their boxes closed, so half of the rounds, rounded down, pay at
    // the change.
    EXPECT_EQ(due, rounds / 2 * int(FlowerRules::Stages().size())) << "another round begins";
    // At least, not exactly: a round begun but not finished may have added some.
    EXPECT_GE(boxes, (rounds + 1) / 2 * int(FlowerRules::Stages().size()));
    EXPECT_GT(masks, played / 6);
    // Goes back from the last day of the year to day 100.
    GoToDay(100);
    EXPECT_TRUE(rules.IsNextDue()) << "who had a wrong clock doesn't wait for a year";
}

TEST(Days, TheFlowerGrowsHarderWithThePlayer) {
    // Each line holds a first level and its grades. Level 120 uses the line from 50, where x is
    // skipped and the second 2 adds nothing. Level 5000 reaches grade 4, yet gets the gentle list.
    const std::vector<std::string> lines = {"1_1", "50_1/2/x/2", "200_3", "1000_4"};
    const std::vector<int> gentle = {1}, steady = {1, 2}, hard = {3};
    for (const auto& [level, grades] : {std::pair(0, gentle), {49, gentle}, {120, steady}, {999, hard}, {5000, gentle}})
        EXPECT_EQ(GradesFor(level, lines), grades) << level;
}

TEST(Days, AFullMonthOfTheCalendarIsATrophy) {
    Game game(2);
    GoToDay(40);  // 2026-04-10
    TrophyDays days;
    const TrophyCalendar calendar(days);
    const LateLevels table(LevelConfigType::TrophyLevelConfig);
    const LevelTable& levels = table.Rows();
    const Month march{2026, 3}, april{2026, 4};
    EXPECT_FALSE(TrophyCalendar::IsOpen(Today() + 1));
    EXPECT_FALSE(TrophyCalendar::IsOpen(FirstOf({2025, 12})));
    EXPECT_EQ(calendar.Latest(), Today());

    std::set<std::pair<int, int>> boards;
    // FirstIn gives the first day not yet won and nothing once the month is full, so winning each
    // day ends the loop.
    while (const std::optional<Day> day = calendar.FirstIn(march)) {
        EXPECT_FALSE(calendar.IsFull(march));
        const TrophyDay level = calendar.LevelOf(*day, levels, 60);
        EXPECT_TRUE(calendar.IsBegun(*day));
        // Asking again for a day already begun must not choose another level.
        EXPECT_EQ(calendar.LevelOf(*day, levels, 60).level, level.level);
        // A level may come twice in the month if its cycle differs, since the pair makes the
        // board.
        EXPECT_TRUE(boards.insert({level.level, level.cycle}).second) << "each day has a board of its own";
        EXPECT_EQ(level.kind == DiffType::Normal, WeekdayOf(*day) != 0);
        calendar.Win(level);
        calendar.Win(level);
    }
    EXPECT_TRUE(calendar.IsFull(march));
    EXPECT_EQ(calendar.FirstIn(april), FirstOf(april));

    TropyLevelData& saved = DataManagerPool::Of<TrophyLevelManager>().data;
    // Only the TrophyDays part of the save is replaced; its other fields stay.
    static_cast<TrophyDays&>(saved) = days;
    // Takes one won day out again, so that the level completed below is the one that fills March.
    EXPECT_EQ(std::erase(saved.alreadyComDataInfos, "2026/3/1"), 1u);
    saved.played = {.day = FirstOf(march)};
    TrophyLevelCtrl::Instance().ComOneLevel();
    EXPECT_EQ(TrophyLevelCtrl::Instance().TakeFullMonth(), march) << "the player sees what he has won";
    // Taking the month clears it, so it is announced once.
    EXPECT_EQ(TrophyLevelCtrl::Instance().TakeFullMonth(), std::nullopt);

    // Begins today's level without winning it; the next day it no longer counts as begun.
    calendar.LevelOf(Today(), levels, 60);
    GoToDay(41);
    EXPECT_FALSE(calendar.IsBegun(Today() - 1)) << "until midnight";
}

TEST(Days, TheClockOfTheEndlessRunsIsTheCalendar) {
    Game game(2);
    GoToDay(0);
    Countdown window;
    window.Start(100);
    Clock::Advance(30.4);
    // 69.6 seconds are left, and a part of a second counts as a whole one.
    EXPECT_EQ(window.Left(), 70);
    Clock::Advance(-3600);
    EXPECT_EQ(window.Left(), 70) << "set back";
    // Counted from the 70 above, 0.3 seconds remain, which still read as 1.
    Clock::Advance(69.7);
    EXPECT_EQ(window.Left(), 1);
    Clock::Advance(3600);
    EXPECT_EQ(window.Left(), 0);
}

}  // namespace
}  // namespace watersort
