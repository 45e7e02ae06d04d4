/*
 * Plays the lip balm levels, a side mode entered from a level on the path and left by its own
 * button, and checks that the two boards don't disturb each other. The tests start the game at a
 * level, accept or refuse the offer, act through taps and pours, and wait for a screen or a state
 * before the next step, because the game moves on only while its driver runs. Boards are compared
 * with copies taken before the switch. The last test makes no pours and works with the clock and
 * the number of wins.
 */
#include "engine/ui/canvas.h"
#include "framework/screens/ui_module.h"
#include "tests/pictures.h"
#include "tests/watersort/side_modes.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/player/skins/cup_skin_control.h"

namespace watersort {
namespace {

using Balms = SideModes;

TEST_F(Balms, ASeriesIsPlayedBesideThePath) {
    constexpr int older = 31;
    Start(2);
    GoHome(105);
    LevelControl::Instance().PlayLevel(older);
    ASSERT_TRUE(Shows("LipstickStartPopUI/btnHelp")) << "the lip balms must be offered when the level starts";
    // This copy is taken before the mode is entered and is the measure for both returns to the
    // path, after the exit button and after the whole series.
    const std::vector<Tube> path = game->Board().Tubes();
    game->driver.Tap("LipstickStartPopUI/btnHelp");
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    EXPECT_EQ(CupSkinControl::Instance().CurUseSkinId(), 1001) << "the mode must use its own tube";
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    // The exit button keeps this board for the next entry, whereas a loss, further down, clears
    // the recorded steps.
    const std::vector<Tube> balms = game->Board().Tubes();
    ASSERT_TRUE(TapTo("btnSetting", "SettingUI/btnContinue"));
    EXPECT_FALSE(game->driver.IsShown("btnExitGame"))
        << "the settings must not offer the way home, because this mode has its own exit";
    game->driver.Run(.5);
    game->driver.Tap("SettingUI/btnContinue");
    game->driver.Run(.5);

    game->driver.Tap("btnExitLipModel");
    ASSERT_TRUE(IsIn("btnEnterLipModel"));
    EXPECT_EQ(game->Board().Tubes(), path) << "the level on the path must be unchanged";
    EXPECT_EQ(CupSkinControl::Instance().CurUseSkinId(), 201);
    ASSERT_TRUE(TapTo("btnEnterLipModel", "btnExitLipModel"));
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    EXPECT_EQ(game->Board().Tubes(), balms);

    LevelControl::Instance().GameRelive();
    ASSERT_TRUE(TapTo("GameReliveUI/btnExit", "GameFailUI/btnExit"));
    ASSERT_TRUE(TapTo("GameFailUI/btnExit", "btnEnterLipModel"));
    ASSERT_TRUE(TapTo("btnEnterLipModel", "btnExitLipModel"));
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    EXPECT_TRUE(game->Board().Record().Steps().empty()) << "a lost level must start from the beginning";

    // The coins are read before the first win, so the final sum holds the coins of each level plus
    // one bonus for the whole series.
    const int levels = LipstickLevelControl::Instance().LevelNum(), coins = Purse::CurCoinNum();
    int won = 0;
    for (int level = 1; level <= levels; ++level) {
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        // The coins are added before the win, while this level is still the current one.
        won += LevelControl::Instance().CurPassLvCoin();
        ASSERT_TRUE(game->Win());
        ASSERT_TRUE(Shows("GameSettle_LipstickUI"));
        // This is the escape character, which stands for the back key.
        game->driver.Press('\x1b');
        game->driver.Run(.1);
        EXPECT_FALSE(game->driver.IsShown("HostExitDialog"))
            << "the back key must do nothing until the buttons are shown";
        ASSERT_TRUE(Shows("GameSettle_LipstickUI/texNextLevel"));
        game->driver.Tap("GameSettle_LipstickUI/texNextLevel");
        // Without this wait, the next round could take the old settlement screen for its own.
        // After the last level the screen stays, because the button that leaves the series is on
        // it.
        if (level < levels) game->driver.RunUntil([&] { return !game->driver.IsShown("GameSettle_LipstickUI"); });
    }
    EXPECT_EQ(Purse::CurCoinNum(), coins + won + Setting().lipsticklevelComCoin);
    ASSERT_TRUE(Shows("GameSettle_LipstickUI/texNextExit"));
    game->driver.Tap("GameSettle_LipstickUI/texNextExit");
    // A ready board is not enough, since the lip balm board can be ready too; the mode must have
    // changed back as well.
    ASSERT_TRUE(game->driver.RunUntil(
        [&] { return game->IsReady() && LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel; }));
    EXPECT_EQ(game->Board().Tubes(), path);
    EXPECT_FALSE(game->driver.IsShown("btnEnterLipModel"));
}

TEST_F(Balms, AWinWhileTheDoorMovesKeepsThePlayerOnThePath) {
    constexpr int fast = 3;
    Start(105);
    ASSERT_TRUE(TapTo("LipstickStartPopUI/texNo", "btnEnterLipModel"));
    // One pour from tube 1 into tube 0 makes four of colour 1 and wins the level, because tube 2
    // is already complete.
    game->Deal({"1/1/1", "1", "2/2/2/2"});
    // A faster pour lets the win arrive while the change of mode is still under way.
    game->Board().AddCupPushSpRatio(fast);
    game->Tap(1);
    // The door is tapped between the two taps of the pour, so the tube is already chosen when the
    // mode begins to change.
    ASSERT_TRUE(game->driver.Tap("btnEnterLipModel"));
    game->Tap(0);
    // The tap is tried again on each pass until the mask is there to take it.
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->driver.Tap("imgFullMask"); }))
        << "a tap must end the animation";
    ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
    EXPECT_TRUE(TapTo("GameSettleUI/btnNext", "HomeMenuUI/btnStart"));
}

TEST_F(Balms, PouredWaxDoesNotChangeTheColoursBelow) {
    Start(2);
    LipstickLevelControl::Instance().EnterModel();
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    // Colours are read back from the screen below, so the pixels must really be drawn.
    game->driver.DrawPixels();
    const Move move = *FirstUsefulMove(game->Board().Tubes());
    game->Pour(move);
    const Liquid& water = Game::WaterAt(move.to);
    // The point lies in the middle of the liquid's width and a tenth of the way along its height,
    // away from the surface where the new wax lands.
    const Vec2 deep = Canvas::ToScreen(water.object, water.transform.Rect().At({.5f, .1f}));
    // The first sample must be taken during the pour, with a stream running and the liquid already
    // high. The second follows at rest, and the green parts of the two may differ by 8 at most.
    ASSERT_TRUE(game->driver.RunUntil([&] { return !water.streams.empty() && water.Height() > 90; }));
    const int green = SeenAt(deep)[1];
    ASSERT_TRUE(game->Rest());
    EXPECT_NEAR(green, SeenAt(deep)[1], 8);
}

TEST_F(Balms, LeavingDuringTheQuickFinishKeepsTheBoard) {
    Start(105);
    ASSERT_TRUE(TapTo("LipstickStartPopUI/texNo", "btnEnterLipModel"));
    LevelData& data = LevelControl::Instance().Data();
    // The quick finish is unlocked by hand, and its first-time state is switched off, so that it
    // can start during the pours.
    data.isAlreadyUnlockPassLv = data.isOpenQuickPassLv = true;
    data.isFirstUnlockQucikPass = false;
    Solver solver;
    // The solution belongs to the board as it is now, so its moves must be poured in order and
    // without gaps.
    solver.Start(game->Board().Tubes(), game->Board().IsTapReady());
    ASSERT_TRUE(solver.Continue(INT_MAX));
    for (const Move move : solver.Answer().moves) {
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        game->Pour(move);
        // The loop stops before Rest, because the player must leave while the quick finish is
        // running and not after it.
        if (QuickPass::Instance().startQuickPass) break;
        ASSERT_TRUE(game->Rest());
    }
    ASSERT_TRUE(QuickPass::Instance().startQuickPass);
    ASSERT_TRUE(game->driver.Tap("btnEnterLipModel"));
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    EXPECT_FALSE(QuickPass::Instance().startQuickPass);
    EXPECT_EQ(Difference(game->Board()), "");
    game->driver.Tap("btnExitLipModel");
    ASSERT_TRUE(IsIn("btnEnterLipModel"));
    // The exit taken during the quick finish must not cost the pours made before it, and the level
    // must still be winnable.
    EXPECT_FALSE(game->Board().Record().Steps().empty()) << "the earlier pours must be restored";
    EXPECT_EQ(Difference(game->Board()), "");
    ASSERT_TRUE(game->Win());
    EXPECT_TRUE(Shows("GameSettleUI/btnNext"));
}

TEST_F(Balms, ASeriesEndsWithItsDayAndAnotherIsOfferedEachDay) {
    Start(105);
    ASSERT_TRUE(Shows("LipstickStartPopUI/texNo"));
    // Months count from 0 and years from 1900, so this is the given day of January 2026, local
    // time.
    const auto goTo = [](int day) { Clock::Set(Clock::FromLocal({.tm_mday = day, .tm_mon = 0, .tm_year = 126})); };
    const auto winLevels = [](int count) {
        // Wins are booked directly, without playing, since only their number matters here.
        for (; count > 0; --count) GameSettleUICtrl::Instance().onBooked();
    };
    EXPECT_TRUE(LipstickLevelControl::Instance().IsAlreadyStart());
    goTo(9);
    winLevels(1);
    EXPECT_FALSE(LipstickLevelControl::Instance().IsAlreadyStart());

    const auto isOfferedOn = [&](int day) {
        // An offer left open from the call before would be taken for a new one.
        UIModule::CloseForName("LipstickStartPopUI");
        DataManagerPool::Of<LipstickLevelManager>().data.isAlreadyStart = false;  // as if it had been played
        goTo(day);
        winLevels(Setting().lipstickLevelShowR);
        LevelControl::Instance().PlayLevel(105 + day);
        game->driver.Run(3);
        return game->driver.IsShown("LipstickStartPopUI");
    };
    EXPECT_TRUE(isOfferedOn(10));
    EXPECT_FALSE(isOfferedOn(10)) << "there must be only one a day";
    // Day 9 comes before day 10, the day of the last offer, so a rule that waits for a later date
    // would fail here.
    EXPECT_TRUE(isOfferedOn(9)) << "after the clock was set back, the lip balms must be offered again";
}

}  // namespace
}  // namespace watersort
