/*
 * Plays the modes beside the main path, such as bead sticks, drops, balms, seasons and a festival,
 * and checks that each is announced, entered, interrupted, won or lost as it should be. Tests of
 * the fixture start a game, usually go home at a level that unlocks the mode, and enter it by taps
 * or through its controller. A board may be read only once the game is ready, and copies of it are
 * compared after leaving or restarting. The season tests create their own game and work on the
 * season logic without touching the screen. Several tests set the clock, since offers and seasons
 * depend on the date.
 */
#include "tests/watersort/side_boards.h"
#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/platform/files.h"
#include "engine/scene/template.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/image.h"
#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/extras/festivals/festival.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/sticks/circle_list_mono.h"
#include "watersort/extras/sticks/pick_item.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/sticks/stick_item_ctrl.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/items/purse.h"

#include <array>
#include <filesystem>

namespace watersort {
namespace {

TEST_F(SideBoards, TheBeadGardenIsAnnouncedPlayedAndContinued) {
    Start(2);
    GoHome(63, LevelModelType::StickLevel);
    ASSERT_TRUE(TapTo("StickModelUnlockPopUI/btnOK", "btnStickLevelModel"));
    ASSERT_TRUE(TapTo("btnStickLevelModel", "StickModelLevelUI/btnStart"));
    ASSERT_TRUE(TapTo("StickModelLevelUI/btnStart", "cup0"));
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    // The cast succeeds only for sticks, so it proves that the board was built for this mode and
    // not with ordinary tubes.
    ASSERT_TRUE(dynamic_cast<StickItemCtrl*>(game->Board().Cups()[0].get()));
    // A fatal failure inside a helper leaves only the helper. The macro passes it on and stops the
    // test, which could not go on sensibly without the restored board.
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    ASSERT_TRUE(TapTo("btnSetting", "SettingUI/btnExitGame"));
    EXPECT_EQ(game->driver.TextOf("texExitGame"), "Back to the levels");
    game->driver.Run(.5);
    ASSERT_TRUE(game->driver.Tap("SettingUI/btnContinue"));
    game->driver.Run(.5);

    // Taken before the win; the reward is booked by the time the settlement is shown, before any
    // button is pressed.
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(Shows("GameSettleUI"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
    ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
    const AlphaGroup& board = *game->driver.Find("MainFun_StickModelUI/objBoard")->Get<AlphaGroup>();
    EXPECT_TRUE(game->driver.RunUntil([&] { return board.alpha == 0; }, 2)) << "the board makes room for what was won";
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "StickModelLevelUI/btnStart"));
    // The mode counts its own levels: winning its first one opens level 2, whatever level the main
    // path has reached.
    EXPECT_EQ(StickLevelControl::Instance().CurMaxLevelIndex(), 2);
    ASSERT_TRUE(TapTo("StickModelLevelUI/btnBack", "HomeMenuUI/btnStart"));
}

TEST_F(SideBoards, TheWayToANewModeIsTheOnlyOneOnce) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("EndgameLevelUnlockPopUI/btnOK", 57, LevelModelType::EndgameLevel));
    ASSERT_TRUE(Shows("ForceGuideUI/Finger"));
    // The middle of the screen is not the button the guide points at, so this tap must leave the
    // guide in place.
    game->driver.TapAt(.5, .5);
    game->driver.Run(.5);
    EXPECT_TRUE(game->driver.IsShown("ForceGuideUI"));
    ASSERT_TRUE(TapTo("btnEndgameLevelModel", "EndgameSelectUI/imgGuideHand")) << "there the guide goes on";

    // The second half leaves the mode, plays on the path and comes home again, to show that the
    // guide does not return.
    UIModule::CloseForName("EndgameSelectUI");
    LevelControl::Instance().PlayLevel(57);
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    GoHome(57, LevelModelType::EndgameLevel);
    const auto isGuided = [this] { return game->driver.IsShown("ForceGuideUI"); };
    // Closes one pop-up after another, since the guide could be waiting behind them. The loop ends
    // when the guide appears or nothing is left to close.
    for (game->driver.Run(1.5); !isGuided() && CloseInFront();) game->driver.Run(.5);
    EXPECT_FALSE(isGuided());
}

TEST_F(SideBoards, TheLastDropsWaitForWhoLeavesThem) {
    Start(2);
    GoHome(57);
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnEndgameLevelModel", "EndgameSelectUI/btnStart"));
    ASSERT_TRUE(TapTo("EndgameSelectUI/btnStart", "cup0"));
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    game->Pour(*FirstUsefulMove(game->Board().Tubes()));
    // The pour has to come to rest before the board is copied and left.
    ASSERT_TRUE(game->Rest());
    const std::vector<Tube> board = game->Board().Tubes();
    ASSERT_TRUE(TapTo("btnExit", "EndgameSelectUI/btnStart"));
    // The player has already left the board when the game is killed, so the position must be on
    // the disk by then and not depend on an orderly end.
    Kill();
    ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnEndgameLevelModel", "EndgameSelectUI/btnStart"));
    ASSERT_TRUE(TapTo("EndgameSelectUI/btnStart", "cup0"));
    EXPECT_EQ(game->Board().Tubes(), board);
}

TEST_F(SideBoards, TheBubbleAtANewModeGoesWithItsGuide) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("StickModelUnlockPopUI/btnOK", 63, LevelModelType::StickLevel));
    ASSERT_TRUE(Shows("ForceGuideUI/Finger"));
    EXPECT_TRUE(game->driver.IsShown("objStickTipGuide"));
    ASSERT_TRUE(TapTo("btnStickLevelModel", "StickModelLevelUI/btnStart"));
    // Ends the guide by hand instead of playing through it. The bubble belongs to the guide and
    // must be gone on the next visit home.
    StickLevelControl::Instance().EndGuide();
    UIModule::CloseForName("StickModelLevelUI");
    LevelControl::Instance().PlayLevel(63);
    GoHome(63);
    EXPECT_FALSE(game->driver.IsShown("objStickTipGuide"));
}

TEST_F(SideBoards, TheWaterOfTheBeadGardenFollowsTheFingerEverywhere) {
    Start(2);
    GoHome(63);
    StickLevelData& data = DataManagerPool::Of<StickLevelManager>().data;
    // Level 60 is both the selected and the highest one, so the list opens with 60 in the middle.
    data.curSelectLevelIndex = data.curMaxLevelIndex = 60;
    UIModule::Open("StickModelLevelUI", Args(false));
    UIModule::CloseForName("HomeMenuUI");
    game->driver.Run(1);
    // Drags, lets the list settle, and returns the level that ends up in the middle. The position
    // is kept between calls, so each expectation below starts where the last one ended: 60 to 58,
    // back to 60, to 58 again, and there it stays.
    const auto after = [&](Vec2 from, Vec2 to) {
        game->driver.DragAt(std::array{from, to});
        game->driver.Run(1);
        return game->driver.Find("objMiddle")->Get<CircleListMono>()->Middle();
    };
    EXPECT_EQ(after({.7, .35}, {.7, .85}), 58) << "up on the right";
    EXPECT_EQ(after({.3, .35}, {.3, .85}), 60) << "up on the left";
    EXPECT_EQ(after({.4, .5}, {.9, .5}), 58) << "to the right";
    // A move of a hundredth of the screen is too short to turn the list to another level.
    EXPECT_EQ(after({.5, .4}, {.5, .41}), 58) << "hardly moved, it goes back";
}

TEST_F(SideBoards, BeadsMoveAsTheRecordSays) {
    Start(2);
    GoHome(63);
    StickLevelControl::Instance().EnterModel();
    UIModule::CloseForName("HomeMenuUI");
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    // Three beads of colour 2 lie on top of stick 0, but stick 1 has one free place, so a single
    // bead may move.
    game->Deal({"1/2/2/2", "3/3/2", "#"});
    // Writes one sign for each bead on the stick, "~" while it moves and "o" at rest. "ooo"
    // therefore checks the number of beads and their rest at once.
    const auto beadsOf = [&](int stick) {
        std::string beads;
        for (const Object* bead : game->driver.Find(fmt::format("cup{}/objPicks", stick))->Children())
            beads += bead->Get<BallMoveReader>()->IsMoving() ? "~" : "o";
        return beads;
    };
    game->Pour({0, 1});
    // Read before the beads have come to rest: the record changes with the pour and the animation
    // only follows it.
    EXPECT_EQ(game->TubeAt(1), "3/3/2/2") << "there is room for one of three";
    EXPECT_EQ(game->TubeAt(0), "1/2/2");
    ASSERT_TRUE(game->Rest());
    EXPECT_EQ(beadsOf(0), "ooo");
    EXPECT_EQ(beadsOf(1), "oooo");
    game->Board().Undo();
    // There is no wait after the undo, so the bead must be back and still immediately.
    EXPECT_EQ(beadsOf(0), "oooo");
}

TEST_F(SideBoards, WhateverIsTappedTheBeadsShowTheRecord) {
    Start(2);
    GoHome(63);
    StickLevelControl::Instance().EnterModel();
    UIModule::CloseForName("HomeMenuUI");
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    CupCtrl& board = game->Board();
    // The fixed seed repeats the same taps in each run, so a failing round can be found again.
    Random chance(7);
    for (int round = 0; round < 40; ++round) {
        for (int taps = chance.Int(1, 12); taps > 0; --taps) {
            board.Tap(chance.Int(0, int(board.Cups().size()) - 1));
            // Between 0 and 20 frames pass between taps, so many of them arrive while beads are
            // still moving.
            game->driver.RunFrames(chance.Int(0, 20));
        }
        // The board is reset in rounds 4, 13, 22 and 31, and one step is undone in each fifth
        // round, starting with round 0.
        if (round % 9 == 4) board.ResetAllCups();
        // A bead that is still lifted is put back first; the comparison is about beads lying on
        // their sticks.
        board.PutDown();
        ASSERT_TRUE(game->Rest()) << round;
        if (round % 5 == 0) board.Undo();
        for (const auto& stick : board.Cups()) {
            // Both texts list the beads in order. Colour 3 is held as "bead-03", and the sprite's
            // name is cut to the same seven characters, so a longer ending does not matter.
            // Colours with three digits would not fit this cut.
            std::string shown, held;
            for (const Object* bead : game->driver.Find(fmt::format("cup{}/objPicks", stick->Index()))->Children())
                shown += bead->FindBelow("Img")->Get<Image>()->GetSprite()->name.substr(0, 7) + " ";
            for (const Unit& unit : board.TubeOf(*stick).units) held += fmt::format("bead-{:02} ", unit.colour);
            ASSERT_EQ(shown, held) << "stick " << stick->Index() << " in round " << round;
        }
        if (board.IsLevelCom()) break;
    }
}

TEST_F(SideBoards, TheBalmSeriesWaitsBesideThePath) {
    // Lower than the 105 the player has reached, so the series is offered even when an earlier
    // level is played again.
    constexpr int older = 31;
    Start(2);
    GoHome(105);
    LevelControl::Instance().PlayLevel(older);
    ASSERT_TRUE(Shows("LipstickStartPopUI/btnHelp")) << "offered as the level begins";
    // Kept for the whole test: each return from the series has to bring back exactly this
    // position.
    const std::vector<Tube> path = game->Board().Tubes();
    game->driver.Tap("LipstickStartPopUI/btnHelp");
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    // Copied after the interruption, so it contains the one pour made there and differs from a
    // newly dealt board.
    const std::vector<Tube> balms = game->Board().Tubes();
    ASSERT_TRUE(TapTo("btnSetting", "SettingUI/btnContinue"));
    EXPECT_FALSE(game->driver.IsShown("btnExitGame")) << "the door leads out";
    game->driver.Run(.5);
    game->driver.Tap("SettingUI/btnContinue");
    game->driver.Run(.5);

    game->driver.Tap("btnExitLipModel");
    ASSERT_TRUE(IsIn("btnEnterLipModel"));
    EXPECT_EQ(game->Board().Tubes(), path) << "as it was left";
    ASSERT_TRUE(TapTo("btnEnterLipModel", "btnExitLipModel"));
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    EXPECT_EQ(game->Board().Tubes(), balms);

    // Losing is forced here. Leaving the lost level leads back to the path, and entering the
    // series again must deal its level without any recorded step.
    LevelControl::Instance().GameRelive();
    ASSERT_TRUE(TapTo("GameReliveUI/btnExit", "GameFailUI/btnExit"));
    ASSERT_TRUE(TapTo("GameFailUI/btnExit", "btnEnterLipModel"));
    ASSERT_TRUE(TapTo("btnEnterLipModel", "btnExitLipModel"));
    ASSERT_TRUE(IsIn("btnExitLipModel"));
    EXPECT_TRUE(game->Board().Record().Steps().empty()) << "a lost level begins anew";

    const int levels = LipstickLevelControl::Instance().LevelNum(), coins = Purse::CurCoinNum();
    int won = 0;
    for (int level = 1; level <= levels; ++level) {
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        // Added up before each win, because afterwards the next level with its own price may be
        // the current one.
        won += LevelControl::Instance().CurPassLvCoin();
        ASSERT_TRUE(game->Win());
        ASSERT_TRUE(Shows("GameSettle_LipstickUI"));
        // The back key is pressed while the settlement is still building up, when it must not
        // bring up the dialog for leaving the game.
        game->driver.Press('\x1b');
        game->driver.Run(.1);
        EXPECT_FALSE(game->driver.IsShown("HostExitDialog")) << "the buttons are on their way";
        ASSERT_TRUE(Shows("GameSettle_LipstickUI/texNextLevel"));
        game->driver.Tap("GameSettle_LipstickUI/texNextLevel");
        // Between levels the settlement has to close before the next board is awaited. After the
        // last level it stays open, because its exit button is needed below.
        if (level < levels) game->driver.RunUntil([&] { return !game->driver.IsShown("GameSettle_LipstickUI"); });
    }
    // Each level pays its price and the finished series pays one bonus. Three levels at 10 coins
    // with a bonus of 50 would give 80.
    EXPECT_EQ(Purse::CurCoinNum(), coins + won + Setting().lipsticklevelComCoin);
    ASSERT_TRUE(Shows("GameSettle_LipstickUI/texNextExit"));
    game->driver.Tap("GameSettle_LipstickUI/texNextExit");
    // Being ready is not enough, since the board of the series may still be the one that is ready.
    // The mode has to have changed as well.
    ASSERT_TRUE(game->driver.RunUntil(
        [&] { return game->IsReady() && LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel; }));
    EXPECT_EQ(game->Board().Tubes(), path);
    EXPECT_FALSE(game->driver.IsShown("btnEnterLipModel"));
}

TEST_F(SideBoards, WhoWinsWhileTheDoorToTheBalmsStillMovesStays) {
    constexpr int fast = 3;
    Start(105);
    ASSERT_TRUE(TapTo("LipstickStartPopUI/texNo", "btnEnterLipModel"));
    // The single 1 on tube 1 completes tube 0, so two taps win. The door to the balms is tapped
    // between them, after the tube is picked up and before it pours.
    game->Deal({"1/1/1", "1", "2/2/2/2"});
    game->Board().AddCupPushSpRatio(fast);
    game->Tap(1);
    ASSERT_TRUE(game->driver.Tap("btnEnterLipModel"));
    game->Tap(0);
    // The tap is repeated until the mask accepts it, which cuts the celebration short.
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->driver.Tap("imgFullMask"); })) << "he has seen enough";
    ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
    // The win decides: the way on leads home and not into the series whose door was tapped.
    EXPECT_TRUE(TapTo("GameSettleUI/btnNext", "HomeMenuUI/btnStart"));
}

TEST_F(SideBoards, ABalmSeriesEndsWithItsDayAndEachDayBringsAnother) {
    Start(105);
    ASSERT_TRUE(Shows("LipstickStartPopUI/texNo"));
    // Months count from 0 and years from 1900, so day 9 means 9 January 2026.
    const auto goTo = [](int day) { Clock::Set(Clock::FromLocal({.tm_mday = day, .tm_mon = 0, .tm_year = 126})); };
    // Reports won levels straight to the settlement's callback, so that no board has to be played
    // for the count.
    const auto winLevels = [](int count) {
        for (; count > 0; --count) GameSettleUICtrl::Instance().onBooked();
    };
    EXPECT_TRUE(LipstickLevelControl::Instance().IsAlreadyStart());
    // The date alone is not checked: one more win is booked on the new day before the series is
    // expected to have ended.
    goTo(9);
    winLevels(1);
    EXPECT_FALSE(LipstickLevelControl::Instance().IsAlreadyStart());

    // Removes what is left of the last offer, moves to the day, books as many wins as the settings
    // ask for and opens a level. The answer then depends on the day alone. Day 10 opens level 115
    // and day 9 level 114.
    const auto isOfferedOn = [&](int day) {
        UIModule::CloseForName("LipstickStartPopUI");
        DataManagerPool::Of<LipstickLevelManager>().data.isAlreadyStart = false;  // he has played it
        goTo(day);
        winLevels(Setting().lipstickLevelShowR);
        LevelControl::Instance().PlayLevel(105 + day);
        game->driver.Run(3);
        return game->driver.IsShown("LipstickStartPopUI");
    };
    EXPECT_TRUE(isOfferedOn(10));
    EXPECT_FALSE(isOfferedOn(10)) << "one a day";
    // Day 9 comes after day 10 here. An earlier date still counts as another day, so a clock that
    // once ran ahead does not block the offer.
    EXPECT_TRUE(isOfferedOn(9)) << "the clock was wrong";
}

TEST_F(SideBoards, ALevelOfTheSeasonUncoversItsPiece) {
    Start(2);
    // Month 5 is June, so this is 12 June 2026, a day on which a season is running.
    Clock::Set(Clock::FromLocal({.tm_mday = 12, .tm_mon = 5, .tm_year = 126}));
    GoHome(80);
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnOnlineLevelModel", "OnlineLevelUI/btnStart"));
    ASSERT_TRUE(TapTo("OnlineLevelUI/btnStart", "OnlineLevelPuzzleUI/btnStart"));
    EXPECT_EQ(game->driver.TextOf("texPro"), "0/9");
    ASSERT_TRUE(game->TapUntil("OnlineLevelPuzzleUI/btnStart", [&] { return game->IsReady(); }));
    // A lost attempt comes before the win, so the later "1/9" also shows that losing uncovers
    // nothing.
    ASSERT_NO_FATAL_FAILURE(LoseAndTryAgain());
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "OnlineLevelPuzzleUI/btnStart"));
    EXPECT_EQ(game->driver.TextOf("texPro"), "1/9");
}

TEST_F(SideBoards, AFestivalLevelIsLostWithItsLastPour) {
    Start(2);
    Festival::NewYear().Play(true);
    ASSERT_TRUE(IsIn("btnExit"));
    LevelControl& levels = LevelControl::Instance();
    const std::vector<Tube> board = game->Board().Tubes();
    // Leaves a single pour. Two frames then give the label time to take over the number.
    levels.curStep = 1;
    game->driver.RunFrames(2);
    EXPECT_EQ(game->driver.TextOf("texDownStep"), levels.GetStepTexShow());
    game->Pour(*FirstUsefulMove(board));
    ASSERT_TRUE(Shows("GameFailUI/btnRestart"));
    const std::string events = Files::Read(folder / "events.log").value_or("");
    // The inner search finds the failure event and the outer one looks for the festival's name
    // after it. If the event is missing, the outer search starts at npos and finds nothing, so the
    // test fails in that case too.
    EXPECT_NE(events.find(Setting().NewYearActivityName, events.find("activity_fail")), std::string::npos) << events;
    ASSERT_TRUE(game->TapUntil("GameFailUI/btnRestart",
                               [&] { return !game->driver.IsShown("GameFailUI") && game->IsReady(); }));
    EXPECT_EQ(levels.CurLevelModelType, LevelModelType::NewYearLevel);
    // Trying again deals the board as it was before the pour, with the full budget instead of the
    // single pour set above.
    EXPECT_EQ(game->Board().Tubes(), board);
    EXPECT_EQ(levels.curStep, levels.curLevelConfig.StepBudget());
}

TEST(Seasons, ComeFourTimesAYear) {
    // Not used by name, but it has to live through the loop: it starts the game that the season
    // lookup works with.
    const Game game(2);
    std::map<Season::Phase, int> days;
    for (int day = 1; day <= 365; ++day) {
        // Takes one sample a day at noon, from 1 January for day 1 to 31 December for day 365, as
        // 2027 is not a leap year.
        const DateTime noon = UtilityWays::Date(2027, 1, 1, 12) + std::chrono::days(day - 1);
        const std::optional<Season> season = FindSeason(noon);
        // A day without any season is counted as hidden, so a missing result needs no special
        // case.
        ++days[season ? season->At(noon) : Season::Phase::Hidden];
    }
    EXPECT_EQ(days[Season::Phase::Announced], 4 * 3);
    EXPECT_EQ(days[Season::Phase::Running], 4 * 22);
}

TEST(Seasons, EachBeginsAnewAndFillsItsPictures) {
    Game game(2);
    // Moves to the 15th of that month, refreshes the season and adds up the levels still to be won
    // over all chapters. Finished levels are subtracted, so the sum also shows whether progress
    // was kept or cleared.
    const auto levelsOn = [](int year, int month) {
        Clock::Set(Clock::FromLocal({.tm_mday = 15, .tm_mon = month - 1, .tm_year = year - 1900}));
        OnlineALevelCtrl::Instance().RefreshSeason();
        int levels = 0;
        for (const auto& chapter : OnlineALevelCtrl::Instance().Chapters())
            levels += chapter.config->levelNum - chapter.comLevelNum;
        return levels;
    };
    EXPECT_EQ(levelsOn(2026, 6), 34);
    // Nine levels fill one picture, which enters the collection with the day on the clock.
    // Refreshing within the same season keeps them: 34 - 9 = 25.
    for (int level = 1; level <= 9; ++level) {
        OnlineALevelCtrl::Instance().Select(level);
        OnlineALevelCtrl::Instance().ComOneLevel();
    }
    ASSERT_EQ(OnlineALevelCtrl::Instance().Collection().size(), 1u);
    EXPECT_EQ(OnlineALevelCtrl::Instance().Collection()[0].GetDayStr_Dot(), "2026.06.15");
    EXPECT_EQ(levelsOn(2026, 6), 25);
    EXPECT_EQ(levelsOn(2027, 6), 34) << "the same season a year later";
    // A new season clears the levels but not the pictures collected before.
    EXPECT_EQ(OnlineALevelCtrl::Instance().Collection().size(), 1u);
}

TEST_F(SideBoards, TheTableSaysWhatIsSeenOfAStickOverItsBeads) {
    Start(2);
    // The hidden part is a percentage. With 40 hidden, kind 1 shares the other 60 as .3 above and
    // .3 below, kind 2 also moves both parts inwards by .4, and kind 3 shows all .6 above. Kind 0
    // gives two thirds on each side, although its row says 50.
    const struct {
        int kind, hidden;
        float above, below, inwards;
    } cases[] = {{0, 50, 2 / 3.f, 2 / 3.f, 0},
                 {1, 100, 0, 0, 0},
                 {1, 40, .3f, .3f, 0},
                 {2, 40, .3f, .3f, .4f},
                 {3, 40, .6f, 0, 0}};
    for (const auto& each : cases) {
        // Each row is overwritten, so the result does not depend on which one the bead looks up.
        // This has to happen before the bead receives its data.
        for (StickResConfig& row : TableOf<StickResConfig>()) {
            row.rSizeRange.clear();
            row.rStickInsertRange = {each.kind};
            row.rStickInsertValue = {each.hidden};
        }
        PickItem bead;
        bead.BindObject(Template::Get("ui/MainMenu/items/PickItem").Instantiate(&Object::Create("bench")));
        bead.SetData({.colour = 3});
        const Transform &above = bead.Get("imgTopShow")->transform, &below = bead.Get("imgDownShow")->transform;
        // Sizes are fractions of 112: .3 gives a height of 33.6, and .4 inwards a shift of 44.8,
        // downwards for the upper part and upwards for the lower one.
        EXPECT_FLOAT_EQ(above.Height(), 112 * each.above) << each.kind;
        EXPECT_FLOAT_EQ(below.Height(), 112 * each.below) << each.kind;
        EXPECT_FLOAT_EQ(above.AnchoredPosition().y, -112 * each.inwards) << each.kind;
        EXPECT_FLOAT_EQ(below.AnchoredPosition().y, 112 * each.inwards) << each.kind;
        bead.sceneObject->Destroy();
    }
}

}  // namespace
}  // namespace watersort
