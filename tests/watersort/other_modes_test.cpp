/*
 * Plays the modes beside the usual path in a running game: the endless run against a clock, the
 * daily run, the trophy calendar and the levels with beads. A test installs its switches while the
 * tables are read, enters the mode through its buttons, and then interrupts or kills the game at
 * awkward moments. Coins and progress are noted before such a moment and compared after it, so a
 * payment that is lost or repeated shows up as a wrong sum. Long waits are made by moving the
 * clock instead of running frames.
 */
#include "common/start/game_start_of.h"
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "tests/watersort/promising_pour.h"
#include "tests/watersort/side_boards.h"
#include "watersort/base/sound/audio_special_deal.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/dailies/dairly_level_control.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/extras/sticks/stick_item_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/start/game_start.h"
#include "watersort/start/tables.h"

namespace watersort {
namespace {

/// Another row of switches is in force, with the daily run in place of the flower.
class OtherGameStart : public GameStart {
    // The tables must be read first, since the rows changed here come from them; a failed read is
    // passed on before any row is touched.
    bool ReadTables() override {
        if (!watersort::ReadTables()) return false;
        constexpr int inForce = 2001, other = 2002;
        ConfigTable<ProcessDyConfig>& rows = TableOf<ProcessDyConfig>();
        ProcessDyConfig row = *rows.Find(other);
        // The row is copied by value and still carries 2002, so it needs the number of the row it
        // replaces before it is written back.
        row.ProcessID = inForce;
        row.isOpenDairlyModel = 1;
        row.isOpenNEveryChall = 0;
        *rows.Find(inForce) = row;
        // The channel data is set up again after the row has changed, so that it is based on the
        // new switches.
        ProcessControl::Instance().InitChannelData();
        return true;
    }
};

/// Ways to play that the usual switches replace by others.
class OtherModes : public SideBoards {
protected:
    // This only stores how the game is to be built, so a test can put another recipe into build
    // before it calls Start.
    OtherModes() {
        build = [] {
            constexpr int gameId = 3001;
            BuildGame<OtherGameStart, AudioSpecialDeal>(gameName, gameId);
        };
    }
    /// Paid once, whenever the game is killed.
    void EndsPaid(std::string_view end, int coins) {
        ASSERT_TRUE(Shows(end));
        // The coins are already in the purse while the window is open, so a kill at this point
        // must neither lose them nor pay them again.
        const int paid = Purse::CurCoinNum();
        EXPECT_GT(paid, coins);
        Kill();
        ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
        EXPECT_EQ(Purse::CurCoinNum(), paid);
    }
};

TEST_F(OtherModes, RunsWithAClockArePaidEachAndTogetherWhenTheDayIsOver) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("EndLessUnlockPopUI/btnOK", 41, LevelModelType::EndlessTimeLevel));
    ASSERT_TRUE(game->TapUntil("btnEndLessLevelModel", [&] { return game->IsReady(); }));
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    EndLessTLevelControl* mode = EndLessTLevelControl::Running();
    ASSERT_TRUE(mode);
    // Pours until three tubes are complete. A round without a promising move counts towards the
    // limit of 100 as well, so a stuck board fails the test instead of looping for good.
    for (int pours = 0; mode->ComCups() < 3; ++pours) {
        ASSERT_LT(pours, 100);
        if (const auto move = PromisingPour(game->Board().Tubes())) game->Pour(*move);
        ASSERT_TRUE(game->Rest());
        game->driver.RunUntil([&] { return !MainFunUICtrl::Instance().rearrItemControl.IsBlocking(); });
    }
    const int before = mode->SecondsLeft(), tubes = mode->ComCups();
    EXPECT_LT(before, Setting().endlessLevelT);
    Kill();
    // The control is fetched again, because the pointer from before the kill belongs to the game
    // that has ended.
    mode = EndLessTLevelControl::Running();
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    // The tolerance of 5 covers the time that passes while the game gets ready again.
    EXPECT_NEAR(mode->SecondsLeft(), before, 5);
    EXPECT_EQ(mode->ComCups(), tubes);
    EXPECT_EQ(mode->MaxComCupNum(), 0) << "nor is it a record to be broken";

    game->driver.SetFocused(false);
    const int left = mode->SecondsLeft();
    // With 200 seconds left, for example, the clock jumps by 190 while the game has no focus, and
    // about 10 must remain.
    Clock::Advance(left - 10);
    game->driver.SetFocused(true);
    EXPECT_NEAR(mode->SecondsLeft(), 10, 1) << "the run goes on without him";

    int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->driver.RunUntil([&] { return mode->SecondsLeft() == 0; }, 20));
    Kill();  // before its end is seen
    ASSERT_TRUE(Shows("GameSettle_EndLessUI"));
    // The run pays per tube: with 3 tubes and a price of 2 coins, the purse would grow by 6.
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelCoinP);
    ASSERT_NO_FATAL_FAILURE(EndsPaid("GameSettle_EndLessUI", coins));

    // The sum is noted anew, because the end of the day pays a second time for the same tubes, at
    // a price of its own.
    coins = Purse::CurCoinNum();
    constexpr int hour = 3600;
    // The setting counts hours and the clock seconds.
    Clock::Advance(Setting().endLessLevelShowT * hour);
    game->driver.Run(2);
    EXPECT_FALSE(game->driver.IsShown("btnEndLessLevelModel")) << "closed";
    ASSERT_TRUE(ComesHome("EndLessEndUI", 41));
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessEndCoinP);
    ASSERT_NO_FATAL_FAILURE(EndsPaid("EndLessEndUI", coins));
    Clock::Advance(Setting().endLevelShowCon * hour);
    game->driver.Run(2);
    EXPECT_TRUE(game->driver.IsShown("btnEndLessLevelModel")) << "open again";
}

TEST_F(OtherModes, ARunWhoseTimeIsUpIsPaidToWhoGoesHomeAtThatMoment) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("EndLessUnlockPopUI/btnOK", 41, LevelModelType::EndlessTimeLevel));
    ASSERT_TRUE(game->TapUntil("btnEndLessLevelModel", [&] { return game->IsReady(); }));
    // A reference to the live data, which the test both sets and watches; it can be kept because
    // the game is not killed here.
    EndLessTLevelData& run = DataManagerPool::Of<EndLessTLevelManager>().data;
    constexpr int tubes = 3;
    run.culComCups = tubes;
    run.secondsLeft = 1;
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->driver.RunUntil([&] { return run.secondsLeft == 0; }));
    // Just a few frames pass after the last second, so the tap on the settings falls between the
    // end of the time and its settlement.
    game->driver.RunFrames(2);
    game->driver.Tap("btnSetting");
    game->driver.Run(1);
    // The settlement may come before the settings open. Either way, the same window and the same
    // payment must follow.
    if (game->driver.IsShown("SettingUI/btnExitGame")) game->driver.Tap("SettingUI/btnExitGame");
    ASSERT_TRUE(Shows("GameSettle_EndLessUI"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelCoinP);
}

TEST_F(OtherModes, TheDailyRunComesAfterItsPauseAndKeepsItsBoxes) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("DairlyModelUnlockPopUI/btnOK", 22, LevelModelType::DairlyChallLevel));
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnDairlyModel", "DairlyChallLevelUI/btnOK"));
    // The pause runs out while the window of the daily run is open, so no announcement may be left
    // waiting for home.
    Clock::Advance(Setting().DailyLevelFirstReTime);
    game->driver.Run(2);
    EXPECT_FALSE(HomePopUps::Instance().IsWaiting()) << "he sees already that it has begun";
    for (int level = 1; level <= Setting().DailyLevelNum; ++level) {
        ASSERT_TRUE(Shows("DairlyChallLevelUI/btnStart")) << level;
        ASSERT_TRUE(game->TapUntil("DairlyChallLevelUI/btnStart", [&] { return game->IsReady(); })) << level;
        // One interruption and one kill are enough, so the later levels are played straight
        // through.
        if (level == 1) ASSERT_NO_FATAL_FAILURE(Interrupt());
        const int coins = Purse::CurCoinNum();
        ASSERT_TRUE(game->Win()) << level;
        // The kill comes right after the win, before the settlement is seen, and the payment must
        // still be exactly one.
        if (level == 1) Kill();
        ASSERT_TRUE(Shows("GameSettle_DairlyModeUI")) << level;
        EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
        ASSERT_TRUE(TapTo("GameSettle_DairlyModeUI/btnNext", "HomeMenuUI/btnStart")) << level;
    }
    ASSERT_TRUE(Shows("DairlyChallLevelUI/btnOK"));
    DairlyLevelControl& run = DairlyLevelControl::Instance();
    // After the last level the box of the first stage is reached, but not yet opened.
    const int box = run.Stages().front();
    EXPECT_TRUE(run.IsWaiting(box));
    ASSERT_TRUE(
        game->TapUntil("DairlyChallLevelUI/btnOK", [&] { return !game->driver.IsShown("DairlyChallLevelUI"); }));
    // Closing the window ends this run. The next one starts with its pause, and the box has to be
    // earned again.
    EXPECT_EQ(run.Refresh(), DairlyState::Pre);
    EXPECT_FALSE(run.IsReached(box)) << "new levels";
}

TEST_F(OtherModes, TheCalendarIsAPageFromWhichTheTrophiesAreSeen) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("TrophyChallUnlockPopUI/btnOK", 51, LevelModelType::TrophyChallLevel));
    // The first visit shows an introduction on top; the calendar's own buttons are used once it is
    // gone.
    ASSERT_TRUE(TapTo("btnTroChall", "TrophyChaIntroUI/btnBack"));
    ASSERT_TRUE(game->TapUntil("TrophyChaIntroUI/btnBack", [&] { return !game->driver.IsShown("TrophyChaIntroUI"); }));
    ASSERT_TRUE(Shows("TrophyChall_insertUI/btnStart"));
    ASSERT_TRUE(TapTo("TrophyChall_insertUI/btnTrophy", "TrophyRewardContent"));
    // The trophies are another page, so the calendar has to be opened again before its level can
    // be started.
    ASSERT_TRUE(TapTo("btnTroChall", "TrophyChall_insertUI/btnStart"));
    ASSERT_TRUE(game->TapUntil("TrophyChall_insertUI/btnStart", [&] { return game->IsReady(); }));
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->Win());
    Kill();
    ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "TrophyChall_insertUI/objWon"));
    // The win must be on the calendar although the game was killed before the settlement was
    // shown.
    EXPECT_TRUE(TrophyLevelCtrl::Instance().Calendar().IsWon(Today()));
}

/// The path has beads among its levels.
class BeadGameStart : public GameStart {
    bool ReadTables() override {
        if (!watersort::ReadTables()) return false;
        constexpr int inForce = 2001;
        // Only one switch differs here, so the row in force is changed in place.
        TableOf<ProcessDyConfig>().Find(inForce)->isAddStickModelInL = 1;
        ProcessControl::Instance().InitChannelData();
        return true;
    }
};

TEST_F(OtherModes, BeadsLieOnSomeLevelsOfThePath) {
    build = [] {
        constexpr int gameId = 3001;
        BuildGame<BeadGameStart, AudioSpecialDeal>(gameName, gameId);
    };
    constexpr int first = 31, second = 41;
    Start(first);
    // The vessels of a level with beads have a type of their own, so looking at the first one is
    // enough.
    const auto hasBeads = [&] { return dynamic_cast<StickItemCtrl*>(game->Board().Cups()[0].get()) != nullptr; };
    const auto play = [&](int level) {
        LevelControl::Instance().PlayLevel(level);
        // Lets the change of level begin, so that the old level, which is still ready, is not
        // taken for the new one.
        game->driver.Run(1);
        return game->driver.RunUntil([&] { return game->IsReady(); });
    };
    EXPECT_TRUE(hasBeads());
    EXPECT_TRUE(game->driver.IsShown("objStickModelTip")) << "the player has never seen any";
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(Shows("GameSettleUI"));

    ASSERT_TRUE(play(first + 1));
    EXPECT_FALSE(hasBeads());
    EXPECT_FALSE(game->driver.IsShown("MainFun_StickModelUI"));
    ASSERT_TRUE(play(second));
    EXPECT_TRUE(hasBeads());
    EXPECT_TRUE(game->driver.IsShown("MainFun_StickModelUI"));
    // The hint belongs to the first meeting with beads and must not return on the second such
    // level.
    EXPECT_FALSE(game->driver.IsShown("objStickModelTip"));
}

}  // namespace
}  // namespace watersort
