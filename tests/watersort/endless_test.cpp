/*
 * Tests the two endless modes, in which completed tubes make way for new ones. The Endless tests
 * often deal a small board and set the run's data, so that they know which tube is completed and
 * what comes next. They then pour, undo, ask for hints or shuffle while tubes are still fading or
 * arriving, when places on the board change. The TimedRuns tests follow the clock of a run through
 * pauses, lost focus and kills, and check that a run is paid exactly once.
 */
#include "common/widgets/banner.h"
#include "engine/ui/alpha_group.h"
#include "framework/language/lang_module.h"
#include "tests/watersort/promising_pour.h"
#include "tests/watersort/side_modes.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/endless/endless_forms.h"

namespace watersort {
namespace {

// Holds what the tests of the untimed mode share. The helpers contain ASSERT macros, which leave
// just the helper when they fail; callers therefore wrap them in ASSERT_NO_FATAL_FAILURE to stop
// as well.
class Endless : public SideModes {
protected:
    void Enter() {
        Start(2);
        ASSERT_TRUE(IsAnnounced("EndLessUnlockPopUI/btnOK", 41, LevelModelType::EndlessTimeLevel));
        ASSERT_TRUE(game->TapUntil("btnEndLessModel", [&] { return game->IsReady(); }));
    }
    // Replaces the board of the running mode by the given tubes. The kept board is emptied first,
    // so that nothing of the earlier one remains beside the new deal.
    void DealInstead(std::vector<std::string> waters) {
        *EndlessMode::Instance().KeptBoard() = {};
        game->Deal(std::move(waters));
    }
    /// Returns the number that the counter shows.
    std::string Counted() {
        // There are two labels, and the one in view lies at height 0. If both lay there, their
        // texts would be joined, for example to "00", and the comparison would fail.
        std::string seen;
        for (const std::string_view number : {"texComCupNumBefore", "texComCupNumAfter"})
            if (game->driver.Find(number)->transform.AnchoredPosition().y == 0) seen += game->driver.TextOf(number);
        return seen;
    }
    /// Plays until that many tubes are completed.
    void Complete(int tubes) {
        // Counts shuffles as well as pours towards the limit of 600, so a run that makes no
        // progress ends as a failure and not as an endless loop. More tubes than asked for may be
        // complete at the end.
        for (int pours = 0; EndlessMode::Instance().ComCups() < tubes; ++pours) {
            ASSERT_LT(pours, 600);
            const auto move = PromisingPour(game->Board().Tubes());
            if (move)
                game->Pour(*move);
            else
                MainFunUICtrl::Instance().rearrItemControl.UseDirect(1, false);
            ASSERT_TRUE(game->Rest());
            // The board can be at rest while a shuffle still blocks, and the next pour has to wait
            // for both.
            game->driver.RunUntil([&] { return !MainFunUICtrl::Instance().rearrItemControl.IsBlocking(); });
        }
    }
};

TEST_F(Endless, NewTubesArriveAndTheRunIsSaved) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    const size_t first = game->Board().Tubes().size();
    ASSERT_NO_FATAL_FAILURE(Complete(20));
    EXPECT_EQ(Difference(game->Board()), "");
    // Gives the last tubes time to fade in before their alpha is compared with 1.
    game->driver.Run(.5);
    for (const auto& cup : game->Board().Cups())
        EXPECT_EQ(cup->View().sceneObject->Get<AlphaGroup>()->alpha, 1) << "tube " << cup->Index() << " is invisible";
    EXPECT_GE(game->Board().Tubes().size(), first);
    // However many tubes arrive, the board must not grow beyond this limit.
    EXPECT_LE(int(game->Board().Tubes().size()), Setting().endlessDoubLim);
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    EXPECT_EQ(game->driver.TextOf("texComCupNumBefore"), std::to_string(EndlessMode::Instance().ComCups()));

    const std::vector<Tube> board = game->Board().Tubes();
    game->driver.Tap("btnSetting");
    ASSERT_TRUE(TapTo("SettingUI/btnExitGame", "HomeMenuUI/btnStart"));
    DismissGreeting(game->driver);
    ASSERT_TRUE(game->TapUntil("btnEndLessModel", [&] { return game->IsReady(); }));
    EXPECT_EQ(game->Board().Tubes(), board) << "the board must be kept until the player returns";
}

TEST_F(Endless, UndoSendsNewTubesBack) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    // The 1 on tube 1 is the last one that tube 0 needs, so a single pour completes a tube.
    // Several tests below begin with the same pour.
    DealInstead({"1/1/1", "2/3/1", "3/3/2/2", "2"});
    const std::vector<Tube> board = game->Board().Tubes();
    game->Pour({1, 0});
    ASSERT_TRUE(game->Rest());
    const std::vector<Tube> after = game->Board().Tubes();
    ASSERT_EQ(EndlessMode::Instance().ComCups(), 1);
    // Undo must take back three things together: the pour, the tube that arrived and the number of
    // completed tubes.
    ASSERT_TRUE(game->Board().Undo());
    EXPECT_EQ(game->Board().Tubes(), board);
    EXPECT_EQ(EndlessMode::Instance().ComCups(), 0);
    game->Pour({1, 0});
    ASSERT_TRUE(game->Rest());
    EXPECT_EQ(game->Board().Tubes()[0], after[0]) << "after an undo, the same tube must come again";
}

TEST_F(Endless, GoesOnAfterAnUpdateHasRemovedItsLevels) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    // A level number that stands for one that is no longer in the tables.
    constexpr int gone = 999'999;
    EndlessRun& run = DataManagerPool::Of<EndlessLevelManager>().data;
    run.curUseLevels = run.curUseFifLevels = {gone, gone};
    // Without tubes in reserve, the next one must be looked up by way of the removed levels, which
    // is the case to be tested.
    run.nextLevelDatas.clear();
    DealInstead({"1/1/1", "2/3/1", "3/3/2/2", "2"});
    game->Pour({1, 0});
    ASSERT_TRUE(game->Rest());
    const Tube& next = game->Board().Tubes()[0];
    EXPECT_FALSE(next.IsFilled() || next.IsEmpty()) << "a new tube must replace the full one";
}

TEST_F(Endless, AStepCanBeUndoneWhileItsTubeFades) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    DealInstead({"1/1/1", "2/3/1", "3/3/2/2", "2"});
    const AlphaGroup& tube = *game->Board().Cups()[0]->View().sceneObject->Get<AlphaGroup>();
    game->Pour({1, 0});
    // Below .8 the fading has begun but is not over, so the undo meets a tube that is still on the
    // board.
    ASSERT_TRUE(game->driver.RunUntil([&] { return tube.alpha < .8f; }));
    ASSERT_TRUE(game->driver.Tap("Revoca"));
    game->driver.Run(1);
    EXPECT_EQ(game->TubeAt(0), "1/1/1");
    EXPECT_EQ(tube.alpha, 1) << "the tube must be visible again after an undo";
}

TEST_F(Endless, TubesCompletedAtTheSameTimeAreShownAsOneNumber) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    // The second pour follows at once or after .8 seconds. In the first case the two completions
    // are told as one "+2", in the second the text has started again with "+1".
    for (const auto& [apart, told] : {std::pair(0., "+2"), std::pair(.8, "+1")}) {
        // The count goes on through both rounds of the loop, so the second round must be measured
        // from where the first one ended.
        const int before = EndlessMode::Instance().ComCups();
        DealInstead({"1/1/1", "3/4/1", "2/2/2", "4/3/2"});
        game->Pour({1, 0});
        game->driver.Run(apart);
        game->Pour({3, 2});
        ASSERT_TRUE(game->driver.RunUntil([&] { return EndlessMode::Instance().ComCups() == before + 2; }));
        EXPECT_EQ(game->driver.TextOf("AddText"), told) << apart << " s apart";
        game->driver.Run(1);
    }
}

TEST_F(Endless, AHintFollowsItsTubesWhenNewOnesCome) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    // These chances make the completed tube bring two new ones, which moves the tubes behind it up
    // by one place. Four tubes become five.
    Setting().endlessStartDoubR = 0;
    Setting().endlessDoubR = 100;
    DealInstead({"1/1/1", "2/3/1", "3/3/2/4", "4"});
    game->Pour({1, 0});
    TipItemControl& hint = MainFunUICtrl::Instance().tipItemControl;
    ASSERT_TRUE(game->driver.RunUntil([&] { return hint.IsCanClickItem(); }));
    // The hint is to pour the 4 from tube 2 onto tube 3. It starts before the new tubes are there,
    // so the target ends up at place 4 and must hold 4/4 there.
    hint.UseDirect(1, false);
    ASSERT_TRUE(game->driver.RunUntil([&] { return !hint.isStartUse && game->Board().IsAtRest(); }));
    EXPECT_EQ(game->Board().Tubes().size(), 5u);
    EXPECT_EQ(game->TubeAt(4), "4/4");
}

TEST_F(Endless, APourFollowsItsTubesWhenNewOnesCome) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    Setting().endlessStartDoubR = 0;
    Setting().endlessDoubR = 100;
    DealInstead({"1/1/1", "2/3/1", "3/3/2/4", "5/6/6/6", "5/5/5", "", "2/2"});
    const auto viewOf = [&](int cup) { return &static_cast<CupItem&>(game->Board().Cups()[cup]->View()); };
    // The views are taken before places change and go with their tubes. After the arrival, the
    // source is found at place 4 and no longer at 3.
    const CupItem &completed = *viewOf(0), &source = *viewOf(3), &target = *viewOf(5);
    game->Pour({1, 0});
    // Starts the second pour while the completed tube fades, so the new ones arrive in the middle
    // of it.
    ASSERT_TRUE(game->driver.RunUntil([&] { return completed.sceneObject->Get<AlphaGroup>()->alpha < .5f; }));
    game->Pour({3, 5});
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->Board().Cups().size() == 8; }));
    game->driver.RunFrames(2);
    ASSERT_EQ(game->StateOf(4), CupState::PushWater);
    // Measures from the target to the lip of the source. If the pour had kept the old place of the
    // target, the distance would be far more than 50.
    EXPECT_NEAR(target.FromOther(source, source.PlaceOf(CupItem::Lip::Left)).x, 0, 50)
        << "the pouring tube must be beside the target";
}

TEST_F(Endless, IsNotStuckWhileAnotherTubeIsStillToCome) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    DealInstead({"1/1/1", "4/5/1", "2/2/2", "5/4/2"});
    EndlessLevelData& run = DataManagerPool::Of<EndlessLevelManager>().data;
    // With no shuffle left, a board without moves would end the run at once.
    run.curRestartTimes = 0;
    run.nextLevelDatas = {"6/7/8/6"};  // a tube that fits nowhere
    // The two pours leave 4/5 and 5/4. Together with 6/7/8/6 they allow no move, so for a moment
    // the board looks stuck although a second tube is still to replace the 2s.
    game->Pour({1, 0});
    game->driver.Run(.4);
    game->Pour({3, 2});
    ASSERT_TRUE(game->driver.RunUntil([&] { return EndlessMode::Instance().ComCups() == 2; }));
    ASSERT_TRUE(FirstUsefulMove(game->Board().Tubes()));
    EXPECT_FALSE(EndlessMode::Instance().IsOver());
}

TEST_F(Endless, AnOpenTapAlsoAppearsAtANewTube) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    EndlessLevelData& run = DataManagerPool::Of<EndlessLevelManager>().data;
    run.isMask = true;
    // Sets the next tube, so that the units checked below are known. With isMask, its colours
    // arrive hidden except where a rule makes them visible.
    run.nextLevelDatas = {"6/7/8/6"};
    DealInstead({"1/1/1", "4/5/1", "2/2/2", "5/4/2"});
    // The tap is opened before the tube arrives, so the new tube must take over a state that was
    // set earlier.
    game->Board().SetTapReady(true);
    game->Pour({1, 0});
    ASSERT_TRUE(game->driver.RunUntil([&] { return EndlessMode::Instance().ComCups() == 1; }));
    const Tube& next = game->Board().Tubes()[0];
    EXPECT_TRUE(next.units[1].isHidden);
    EXPECT_FALSE(next.units[0].isHidden) << "the lowest colour must be visible, because it can flow out of the tap";
    EXPECT_TRUE(game->driver.IsShown("cup0/objTap"));
}

TEST_F(Endless, AHintWaitsForATubeThatIsStillToCome) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    // After the pour, 4/5 and 5/4/5/2 allow no useful move. The coming tube has a 5 on top, which
    // fits onto 4/5 and makes it 4/5/5.
    DataManagerPool::Of<EndlessLevelManager>().data.nextLevelDatas = {"6/7/8/5"};
    DealInstead({"1/1/1", "4/5/1", "5/4/5/2"});
    TipItemControl& hint = MainFunUICtrl::Instance().tipItemControl;
    // Makes sure that there is a hint to use; the number is read after that, so exactly one must
    // be missing at the end.
    hint.AddItemNum(1, false);
    const int before = hint.CurHaveNum();
    game->Pour({1, 0});
    // The water has stopped, but the new tube is not there yet. A hint that looked at the board
    // now would find nothing to pour.
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->Board().CheckWaterOperateIsOver(); }));
    ASSERT_TRUE(game->driver.Tap("TipItem"));
    EXPECT_EQ(game->Board().Record().Steps().size(), 1u) << "the hint must wait and not undo the pour";
    ASSERT_TRUE(game->driver.RunUntil([&] { return !hint.IsBlocking(); }));
    EXPECT_EQ(game->TubeAt(1), "4/5/5");
    EXPECT_EQ(hint.CurHaveNum(), before - 1);
}

TEST_F(Endless, IsPaidWhenAnotherRunIsStarted) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    ASSERT_NO_FATAL_FAILURE(Complete(3));
    // Read after Complete(), because playing may change the coins and complete more than three
    // tubes.
    const int coins = Purse::CurCoinNum(), tubes = EndlessMode::Instance().ComCups();
    game->driver.Tap("btnSetting");
    ASSERT_TRUE(Shows("SettingUI/btnReplay"));
    // Lets the window finish opening before the tap on its button.
    game->driver.Run(.5);
    game->driver.Tap("SettingUI/btnReplay");
    ASSERT_TRUE(Shows("EndLessEndUI/btnNext"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelLimTCoinP);
    ASSERT_TRUE(game->TapUntil("EndLessEndUI/btnNext",
                               [&] { return !game->driver.IsShown("EndLessEndUI") && game->IsReady(); }));
    EXPECT_EQ(LevelControl::Instance().CurLevelModelType, LevelModelType::EndlessTimeLevel);
    EXPECT_EQ(EndlessMode::Instance().ComCups(), 0);
    EXPECT_EQ(Counted(), "0");
}

TEST_F(Endless, AnotherRunBeginsWithoutTheExtraTube) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    AddCupItemControl& prop = MainFunUICtrl::Instance().addCupItemControl;
    const size_t tubes = game->Board().Tubes().size();
    // Uses the item directly, without its button. The extra tube belongs to this run, so neither
    // the tube nor the used state of the item may pass to the next one.
    prop.UseDirect(1, false);
    ASSERT_EQ(game->Board().Tubes().size(), tubes + 1);
    EndlessMode::Instance().RestartRun();
    game->driver.Run(1);
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    EXPECT_EQ(game->Board().Tubes().size(), tubes);
    EXPECT_TRUE(prop.IsCanClickItem()) << "another tube can be added again";
}

TEST_F(Endless, IsPaidWhenNoShuffleIsLeft) {
    ASSERT_NO_FATAL_FAILURE(Enter());
    ASSERT_NO_FATAL_FAILURE(Complete(3));
    // Uses up the shuffles of the run by way of the window that offers them. A lifted tube must
    // not disturb the new deal, so one is lifted each time.
    for (int left = Setting().restartInitTimes; left > 0; --left) {
        game->Tap(1);  // with a lifted tube
        ASSERT_TRUE(game->Board().CurSelectCupItem());
        game->driver.Tap("btnRestart");
        ASSERT_TRUE(Shows("EndlessRestartPopUI/btnRestart"));
        game->driver.Run(.4);
        game->driver.Tap("EndlessRestartPopUI/btnRestart");
        game->driver.Run(2);
        ASSERT_TRUE(game->Rest());
    }
    const int coins = Purse::CurCoinNum(), tubes = EndlessMode::Instance().ComCups();
    // Two full tubes with alternating colours and no empty one allow no pour. They were dealt and
    // not reached by play, so the test reports the change to the page itself.
    DealInstead({"1/2/1/2", "2/1/2/1"});
    MainFunUICtrl::Instance().OnBoardChanged();
    ASSERT_TRUE(Shows("EndLessEndUI"));
    EXPECT_EQ(game->driver.TextOf("texStateTip"), LangModule::Get("Endless_Over"))
        << "the message must not offer a shuffle";
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelLimTCoinP);
    ASSERT_TRUE(TapTo("EndLessEndUI/btnNext", "HomeMenuUI/btnStart"));
    DismissGreeting(game->driver);
    ASSERT_TRUE(game->TapUntil("btnEndLessModel", [&] { return game->IsReady(); }));
    EXPECT_EQ(EndlessMode::Instance().ComCups(), 0);
    // The run is over and its count starts from 0, but the record has to keep what was reached.
    EXPECT_GE(EndlessMode::Instance().MaxComCupNum(), tubes);
}

// Tests the endless mode that runs against a clock. Its runs are paid one by one, and their tubes
// are paid once more when the mode closes for a while.
class TimedRuns : public AlternativeModes {
protected:
    /// Expects the screen `end` and a payment that isn't repeated when the game is killed then.
    void ExpectPaidOnce(std::string_view end, int coins) {
        ASSERT_TRUE(Shows(end));
        const int paid = Purse::CurCoinNum();
        EXPECT_GT(paid, coins);
        Kill();
        ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
        EXPECT_EQ(Purse::CurCoinNum(), paid);
    }
};

TEST_F(TimedRuns, EachRunIsPaidAndAllTogetherWhenTheModeCloses) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("EndLessUnlockPopUI/btnOK", 41, LevelModelType::EndlessTimeLevel));
    ASSERT_TRUE(game->TapUntil("btnEndLessLevelModel", [&] { return game->IsReady(); }));
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    EndLessTLevelControl* mode = EndLessTLevelControl::Running();
    ASSERT_TRUE(mode);
    for (int pours = 0; mode->ComCups() < 3; ++pours) {
        ASSERT_LT(pours, 100);
        if (const auto move = PromisingPour(game->Board().Tubes())) game->Pour(*move);
        ASSERT_TRUE(game->Rest());
        // Here too, a shuffle may go on after the water has come to rest, and the next pour must
        // wait for it.
        game->driver.RunUntil([&] { return !MainFunUICtrl::Instance().rearrItemControl.IsBlocking(); });
    }
    const int before = mode->SecondsLeft(), tubes = mode->ComCups();
    EXPECT_LT(before, Setting().endlessLevelT);
    Kill();
    // The kill ends the old game, so the control is fetched again instead of using the earlier
    // pointer.
    mode = EndLessTLevelControl::Running();
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    EXPECT_NEAR(mode->SecondsLeft(), before, 5);
    EXPECT_EQ(mode->ComCups(), tubes);
    EXPECT_EQ(mode->MaxComCupNum(), 0) << "an unfinished run must not count as a record";

    game->driver.SetFocused(false);
    const int left = mode->SecondsLeft();
    // Leaves 10 seconds of the run, so that it has not ended when the player comes back.
    Clock::Advance(left - 10);
    game->driver.SetFocused(true);
    EXPECT_NEAR(mode->SecondsLeft(), 10, 1) << "the time must go on while the player is away";
    game->driver.Tap("btnSetting");
    ASSERT_TRUE(Shows("SettingUI/btnContinue"));
    const int stopped = mode->SecondsLeft();
    game->driver.SetFocused(false);
    // The clock advances by more than the run has left. If the pause didn't hold, the time would
    // be at 0.
    Clock::Advance(left);
    game->driver.SetFocused(true);
    EXPECT_EQ(mode->SecondsLeft(), stopped) << "the time must not go on, because the player had paused";
    ASSERT_TRUE(game->TapUntil("SettingUI/btnContinue", [&] { return !game->driver.IsShown("SettingUI"); }));

    int coins = Purse::CurCoinNum();
    // About 10 seconds are left, and the limit of 20 allows for the closing of the window.
    ASSERT_TRUE(game->driver.RunUntil([&] { return mode->SecondsLeft() == 0; }, 20));
    Kill();  // before the end screen opens
    ASSERT_TRUE(Shows("GameSettle_EndLessUI"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelCoinP);
    // The coins from before the payment are passed in, so the helper can see that something was
    // paid and that a second kill doesn't pay it again.
    ASSERT_NO_FATAL_FAILURE(ExpectPaidOnce("GameSettle_EndLessUI", coins));

    coins = Purse::CurCoinNum();
    constexpr int hour = 3600;
    // endLessLevelShowT and endLevelShowCon are in hours: the mode stays open for the first span
    // and comes back after the second.
    Clock::Advance(Setting().endLessLevelShowT * hour);
    game->driver.Run(2);
    EXPECT_FALSE(game->driver.IsShown("btnEndLessLevelModel")) << "closed";
    // Replaces the condition of the banner, so that its absence could be due to the screen and not
    // to the timing.
    Banner::Instance().isDue = [] { return true; };
    ASSERT_TRUE(GoHomeUntilShown("EndLessEndUI", 41));
    EXPECT_TRUE(Banner::Instance().IsShown()) << "the banner must be shown for this screen, although home has none";
    // Closing the mode pays the tubes of its runs at another price. There was one run, so the
    // number of tubes is the same as before.
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessEndCoinP);
    ASSERT_NO_FATAL_FAILURE(ExpectPaidOnce("EndLessEndUI", coins));
    Clock::Advance(Setting().endLevelShowCon * hour);
    game->driver.Run(2);
    EXPECT_TRUE(game->driver.IsShown("btnEndLessLevelModel")) << "the mode must be open again";
}

TEST_F(TimedRuns, ARunThatEndsWhileThePlayerGoesHomeIsPaid) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("EndLessUnlockPopUI/btnOK", 41, LevelModelType::EndlessTimeLevel));
    ASSERT_TRUE(game->TapUntil("btnEndLessLevelModel", [&] { return game->IsReady(); }));
    EndLessTLevelData& run = DataManagerPool::Of<EndLessTLevelManager>().data;
    constexpr int tubes = 3;
    // Sets the result and the last second directly instead of playing a whole run.
    run.culComCups = tubes;
    run.secondsLeft = 1;
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->driver.RunUntil([&] { return run.secondsLeft == 0; }));
    // Two frames after the end, the end screen may not have opened yet, and the player can still
    // reach the settings.
    game->driver.RunFrames(2);
    game->driver.Tap("btnSetting");
    game->driver.Run(1);
    // Either window may have won by now. Whether the player leaves through the settings or not,
    // the end screen and the payment must follow.
    if (game->driver.IsShown("SettingUI/btnExitGame")) game->driver.Tap("SettingUI/btnExitGame");
    ASSERT_TRUE(Shows("GameSettle_EndLessUI"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + tubes * Setting().endlessLevelCoinP);
}

}  // namespace
}  // namespace watersort
