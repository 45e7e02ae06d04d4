/*
 * Plays levels in a running game, frame by frame, and checks props, hints, the quick finish,
 * guides, videos, boosts and saved progress. A typical test starts a Game at some level, replaces
 * the board with Deal, acts by taps on the screen or by direct calls, and runs frames until a
 * condition holds before it compares counts, tubes and screens. The shared controls are used while
 * a game is running. The KilledGame tests copy the player's files out of one game and start
 * another from the copy. The last test needs no game and checks Redeal and BreakRuns alone.
 */
#include "tests/watersort/game.h"

#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/platform/file_writer.h"
#include "engine/platform/temporary_folder.h"
#include "engine/ui/canvas.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "sdk/bridge/operations.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/base/board/redeal.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/level/guides/force_guide.h"
#include "watersort/level/guides/guide_control.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_board.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <SDL_keycode.h>
#include <gmock/gmock.h>

#include <filesystem>
#include <functional>

namespace watersort {
namespace {

using testing::ElementsAre;

// Gives the props in the order of the bar. The names serve both as names of the objects to tap
// and, through FromName, as a way back to the ItemType.
std::vector<std::string> Bar() {
    std::vector<std::string> names;
    for (const MainFunPropControl* prop : MainFunUICtrl::Instance().PropsOnBar())
        names.emplace_back(ToName(prop->propType));
    return names;
}

TEST(InLevel, AnAdBeforeARestartDoesNotCountAsPlayTime) {
    const TemporaryFolder device;
    // The settings must be in the folder before the game starts there.
    Files::Write(device.path + "/platform.json",
                 R"({"ads": true, "onlineParameters": {"ADOnlineConfig": "1_1_4_5_18_26_5"}})");
    Game game(20, device.path);
    game.Pour(*FirstUsefulMove(game.Board().Tubes()));
    ASSERT_TRUE(game.Rest());
    game.driver.Tap("btnRestart");
    game.driver.Run(1);
    game.driver.Tap("GameRestartUI/btnRestart");
    // Lets the time pass while the ad is on the screen. The ad is closed only afterwards, so that
    // the resumed game has a long pause behind it.
    game.driver.Run(40);
    ASSERT_TRUE(game.driver.Tap("HostInterstitial/btnClose"));
    game.driver.Run(2);
    // A missing log becomes an empty text. The search for game_continue then fails, where the
    // check for an absent duration alone would pass without having seen any event.
    const std::string events = Files::Read(device.path + "/events.log").value_or("");
    EXPECT_THAT(events, testing::HasSubstr("  game_continue "));
    EXPECT_THAT(events, testing::Not(testing::HasSubstr(R"("_duration":30)")))
        << "the time of the ad must not be reported as play time";
}

TEST(InLevel, EveryPropActsAndLetsThePlayerGoOn) {
    Game game(20);
    MainFunUICtrl& rules = MainFunUICtrl::Instance();
    rules.View()->Refresh();
    game.driver.RunFrames(2);
    EXPECT_EQ(game.driver.Find("objDownTempRect")->ChildCount(), 5);
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.IsReady(); }));
    EXPECT_THAT(Bar(), ElementsAre("Revoca", "TipItem", "AddTap", "AddCup", "RearrItem"));

    // Bar() is evaluated once, so the loop keeps to the five names checked above even if the bar
    // changes while props are used.
    for (const std::string& name : Bar()) {
        SCOPED_TRACE(name);
        // A pour before each prop gives the undo something to take back.
        game.Pour(*FirstUsefulMove(game.Board().Tubes()));
        ASSERT_TRUE(game.Rest());
        MainFunPropControl& prop = *rules.Prop(*FromName<ItemType>(name));
        const int before = prop.CurHaveNum();
        const std::vector<Tube> tubes = game.Board().Tubes();
        ASSERT_TRUE(game.driver.Tap(name));
        // Opening a tap is checked with IsTapReady, whereas the other props must have changed the
        // tubes after 0.8 seconds. The count is compared only when the game is ready again, and
        // each prop may cost exactly one.
        if (name == "AddTap") {
            game.driver.Run(1);
            ASSERT_TRUE(game.driver.Tap("btnUseItem")) << "the first use must show an explanation";
            EXPECT_TRUE(game.Board().IsTapReady());
        } else {
            game.driver.Run(.8);
            EXPECT_NE(game.Board().Tubes(), tubes);
        }
        EXPECT_TRUE(game.driver.RunUntil([&] { return game.IsReady() && game.Board().IsAtRest(); }));
        EXPECT_EQ(prop.CurHaveNum(), before - 1);
    }
    EXPECT_TRUE(game.Board().Record().Steps().empty())
        << "after a change of colours, the earlier pours must be deleted";
    // No step is left after the shuffle, the last prop of the bar, so this undo has nothing to
    // take back and must leave a level that can still be won.
    game.driver.Tap("Revoca");
    EXPECT_EQ(Difference(game.Board()), "");
    EXPECT_TRUE(game.Win());
}

TEST(InLevel, UndoingAPourThroughATapReturnsTheTap) {
    Game game(20);
    MainFunUICtrl& rules = MainFunUICtrl::Instance();
    AddProp(ItemType::AddTap, 2);
    const int before = rules.tapItemControl.CurHaveNum();
    // The last number of a row is the top of the tube. The tops 3 and 2 of the first two tubes
    // don't match, so the pour from 0 to 1 is no normal one; it needs the open tap, and the 2 at
    // the other end of the first tube fits the 2 on the second.
    game.Deal({"2/1/3", "1/2", "3/1/2", "#"});
    rules.tapItemControl.UseAfterGuide();
    game.Pour({0, 1});
    game.Tap(2);  // the next tube is lifted before the water is at rest
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.Board().CheckWaterOperateIsOver(); }));
    rules.tapItemControl.UseAfterGuide();
    // One tap went with the pour and the other is open now. The undo returns the first to the
    // stock, which goes from before - 2 to before - 1, and leaves the second open.
    ASSERT_EQ(rules.tapItemControl.CurHaveNum(), before - 2);
    rules.revoItemControl.Use();
    EXPECT_TRUE(game.Board().IsTapReady());
    EXPECT_EQ(rules.tapItemControl.CurHaveNum(), before - 1)
        << "the tap of the undone pour must be returned, because another one is already open";
}

TEST(InLevel, PropsGivenBeforeTheirLevelAreKept) {
    Game game(11);
    const auto hints = [] { return PropStock(ItemType::TipItem)->curHaveNum; };
    ASSERT_EQ(hints(), 0);
    AddProp(ItemType::TipItem, 2);
    LevelControl::Instance().PlayLevel(12);
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("TipItem"); }));
    // Level 12 brings the first hints of its own. They must be added to the two given at level 11
    // and not replace them.
    EXPECT_EQ(hints(), 2 + GetItemConfigByItemType(ItemType::TipItem)->InitItemNum);
}

TEST(InLevel, AHintAlsoEndsOnAnUnsolvableBoard) {
    Game game(12);
    TipItemControl& hint = MainFunUICtrl::Instance().tipItemControl;
    const int before = hint.CurHaveNum();
    // All four tubes are full and none is empty, so no pour is possible.
    game.Deal({"1/2/1/2", "2/1/2/1", "3/3/3/4", "4/4/4/3"});
    hint.Use();
    EXPECT_TRUE(game.driver.RunUntil([&] { return !hint.isStartUse; }));
    EXPECT_EQ(hint.CurHaveNum(), before) << "a hint that finds nothing must not be used up";
    game.driver.Run(.3);
    EXPECT_TRUE(game.driver.IsShown("objStateTip")) << "the player must be told that the board is stuck";
    MainFunUICtrl::Instance().addCupItemControl.Use();
    EXPECT_TRUE(game.driver.RunUntil([&] { return !game.driver.IsShown("objStateTip"); }))
        << "with another tube, the board is no longer stuck";

    // This board has a way on. The two taps pour the 1 on top of the second tube onto the first,
    // after which the 2 below it fits the single 2 in the last tube. The hint must find a pour
    // from there and be used up; before is still valid, because the failed hint cost nothing.
    game.Deal({"1/2/1", "2/1/2/1", "3/3/3/4", "4/4/4/3", "2"});
    game.Board().Tap(1);
    game.driver.Run(.3);
    game.Board().Tap(0);
    ASSERT_TRUE(game.Rest());
    ASSERT_EQ(game.Board().Record().Steps().size(), 1u);
    hint.Use();
    EXPECT_TRUE(game.driver.RunUntil([&] { return !hint.isStartUse && game.Board().IsAtRest(); }));
    EXPECT_LT(hint.CurHaveNum(), before);
}

TEST(InLevel, LeavingBeforeAPropActsKeepsIt) {
    for (const ItemType type : {ItemType::TipItem, ItemType::RearrItem}) {
        Game game(30);
        AddProp(type, 5);
        const int before = PropStock(type)->curHaveNum;
        MainFunUICtrl::Instance().Prop(type)->Use();
        // Both props need some time before they act. After 0.2 seconds they have been started but
        // must not have been paid for, so leaving now has to keep the count.
        game.driver.Run(.2);
        LevelControl::Instance().ExitModel(LevelExit::Home);
        game.driver.Run(2);
        EXPECT_EQ(PropStock(type)->curHaveNum, before) << ToName(type);
    }
}

TEST(InLevel, AShuffleThatChangesNothingIsFree) {
    Game game(20);
    RearrItemControl& shuffle = MainFunUICtrl::Instance().rearrItemControl;
    AddProp(ItemType::RearrItem, 5);
    const int before = shuffle.CurHaveNum();
    // Only colour 1 is unfinished, so whatever order its four units are dealt in, the board looks
    // the same.
    game.Deal({"1/1/1", "1", "2/2/2/2"});
    shuffle.Use();
    // Without this check, a shuffle that never started would satisfy the wait below at once, and
    // the unchanged count would prove nothing.
    ASSERT_TRUE(shuffle.isStartUse);
    ASSERT_TRUE(game.driver.RunUntil([&] { return !shuffle.isStartUse; }));
    EXPECT_EQ(shuffle.CurHaveNum(), before);
}

TEST(InLevel, ATubeLiftedInTheSameFrameDoesNotBlockAProp) {
    const std::vector<std::string> easy{"1/1/1/1", "2/2/2", "2"};
    const std::vector<std::string> hard{"8/1/1/11", "9/4/6/5",   "3/10/3/11", "10/1/2/2",  "5/7/8/2",
                                        "2/7/9/5",  "6/10/11/7", "9/7/3/3",   "5/10/11/8", "6/8/9/4",
                                        "4/4/6/1",  "#",         "#"};
    // The first entry names std::pair so that the type of the list can be deduced; the other two
    // are converted to it.
    for (const auto& [type, board] :
         {std::pair(ItemType::TipItem, easy), {ItemType::TipItem, hard}, {ItemType::RearrItem, hard}}) {
        Game game(20);
        AddProp(type, 5);
        MainFunPropControl& prop = *MainFunUICtrl::Instance().Prop(type);
        const int before = prop.CurHaveNum();
        game.Deal(board);
        game.Tap(1);
        prop.Use();  // puts the tube down
        // No frame runs between Use and this tap, so the prop has to begin its work while another
        // tube is being lifted. It must still come to an end, and its price must be taken once and
        // not again for a second attempt.
        game.Board().Tap(2);
        EXPECT_TRUE(game.driver.RunUntil([&] { return !prop.IsBlocking(); })) << ToName(type);
        EXPECT_EQ(prop.CurHaveNum(), before - 1) << ToName(type) << " must have been used up once";
    }
}

TEST(InLevel, ATubeCanBeAddedDuringAShuffle) {
    Game game(20);
    const size_t tubes = game.Board().Tubes().size();
    MainFunUICtrl::Instance().rearrItemControl.UseDirect(1, false);
    // After 0.2 seconds the shuffle is still under way. When it ends it must not put back a board
    // with the old number of tubes: the new tube has to be there, at the end and empty.
    game.driver.Run(.2);
    MainFunUICtrl::Instance().addCupItemControl.AddOneCup(true);
    ASSERT_TRUE(game.driver.RunUntil([&] { return !MainFunUICtrl::Instance().rearrItemControl.isStartUse; }));
    EXPECT_EQ(game.Board().Tubes().size(), tubes + 1);
    EXPECT_TRUE(game.Board().Tubes().back().IsEmpty());
    EXPECT_TRUE(game.Win());
}

TEST(InLevel, HintsSolveTheLevel) {
    Game game(12);
    TipItemControl& hint = MainFunUICtrl::Instance().tipItemControl;
    hint.AddItemNum(100, false);
    // The condition itself plays the level, since it asks for another hint each time it is
    // checked. Many of these calls come while a hint is still at work and must do no harm. The 100
    // hints added above keep the stock from running out first.
    const auto isWon = [&] {
        hint.Use();
        return game.driver.IsShown("GameSettleUI");
    };
    EXPECT_TRUE(game.driver.RunUntil(isWon, 120));
    EXPECT_EQ(LevelControl::Instance().step_NoItemNum, 0) << "pours made by hints must not count towards the next ad";
}

TEST(InLevel, TheGameCanEndWhileAPopUpIsOpen) {
    Game game(20);
    UIModule::Open("FirstPassLevelUI");
    game.driver.Run(1);
    GameFrameEntry::Shutdown();
    game.driver.RunFrames(2);
    EXPECT_EQ(game.driver.log.Count("", Severity::Exception), 0);
}

TEST(InLevel, RandomPlayUsesUpNoPours) {
    Game game(12);
    // Taken before any random pour, so that the comparison at the end shows whether those pours
    // were charged to the player's budget.
    const int budget = LevelControl::Instance().curStep;
    SDKToolManager::Instance().IsDebugVer = true;
    AdjustToolMono::Instance().isStartRandomPassLevel = true;
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.Board().Record().Steps().size() > 3; }));
    EXPECT_EQ(LevelControl::Instance().curStep, budget);
}

TEST(InLevel, RandomPlayRestartsALostBoard) {
    Game game(12);
    SDKToolManager::Instance().IsDebugVer = true;
    Tracked owner;
    int restarts = 0;
    // The handler writes to a local counter and is therefore registered with a local owner, which
    // is destroyed before the game.
    MainFunUICtrl::Instance().onRestarted.Add({&owner, [&] { ++restarts; }});
    // The pour moves the top 2 of the first tube onto the second. That leaves 1/2/1 and a full
    // 2/1/2/2, whose tops 1 and 2 don't match, so only a restart can help.
    game.Deal({"1/2/1/2", "2/1/2"});  // there is a single pour
    AdjustToolMono::Instance().isStartRandomPassLevel = true;
    EXPECT_TRUE(game.driver.RunUntil([&] { return restarts > 0; }, 10));
    EXPECT_FALSE(game.driver.IsShown("objStateTip"));
}

TEST(InLevel, AVideoIsPaidOnceAndAlsoAfterLeavingTheLevel) {
    Game game(12);
    MainFunPropControl& hint = MainFunUICtrl::Instance().tipItemControl;
    // Takes away all hints, because the video button is expected on a prop that has run out.
    hint.AddItemNum(-hint.CurHaveNum(), false);
    game.driver.RunFrames(2);
    ASSERT_TRUE(game.driver.IsShown("TipItem/btnItemAD"));
    const Object* button = game.driver.Find("TipItem/btnItemAD");
    // This is a copy of the callbacks, so it can still be called after the level and its button
    // are gone, like a video that ends late. The call with false must pay nothing, and the one
    // with true pays AddNumByAD.
    Handlers<bool> onTheWay = button->Get<UIVideoBtn>()->playCallbacks;
    LevelControl::Instance().ExitModel(LevelExit::Home);
    game.driver.Run(1);
    onTheWay(false);
    EXPECT_EQ(hint.CurHaveNum(), 0);
    onTheWay(true);
    EXPECT_EQ(hint.CurHaveNum(), hint.itemConfig->AddNumByAD);

    // A video may also pay for a single use. That needs a level, so a player who has left it keeps the prop.
    MainFunPropControl& tube = MainFunUICtrl::Instance().addCupItemControl;
    // A table value of 0 stands for the payment by a single use. It is changed before UseItemByAD,
    // and outside a level the player must then get one prop in the stock.
    TableOf<ItemConfig>().Find(tube.itemConfig->ItemID)->AddNumByAD = 0;
    const int tubes = tube.CurHaveNum();
    tube.UseItemByAD();
    EXPECT_EQ(tube.CurHaveNum(), tubes + 1);
}

TEST(InLevel, ADecidedBoardFinishesItselfForFree) {
    Game game(20);
    LevelData& data = LevelControl::Instance().Data();
    data.isAlreadyUnlockPassLv = data.isOpenQuickPassLv = true;
    const int hints = MainFunUICtrl::Instance().tipItemControl.CurHaveNum();
    // The pour from tube 3 to tube 0 completes colour 1 and leaves 3/2. What remains is plain: the
    // 2 goes to the 2s and the 3 to the 3s. The quick finish must start right after that pour,
    // make the other two itself and take no hints for them.
    game.Deal({"1/1/1", "2/2/2", "3/3/3", "3/2/1"});
    game.Pour({3, 0});
    EXPECT_TRUE(QuickPass::Instance().startQuickPass);
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
    EXPECT_EQ(MainFunUICtrl::Instance().tipItemControl.CurHaveNum(), hints);
    EXPECT_FALSE(QuickPass::Instance().startQuickPass);
    MainFunUICtrl::Instance().OnBoardChanged();  // a hurried last pour ends after the settlement has begun
    EXPECT_EQ(DataManagerPool::Of<NormalBoardManager>().data.level, 0)
        << "the won board must not be saved for the next level";
}

TEST(InLevel, TheQuickFinishPutsDownALiftedTube) {
    Game game(20);
    LevelData& data = LevelControl::Instance().Data();
    data.isAlreadyUnlockPassLv = data.isOpenQuickPassLv = true;
    game.Deal({"1/1/1/2", "2/2/2", "1"});  // as if a decided board was resumed
    game.Tap(0);
    // The test makes no pour, so leaving the settings is the occasion for the quick finish to
    // begin. It finds the first tube still lifted and has to put it down before its own first
    // pour, that of the 2 onto the second tube.
    ASSERT_TRUE(game.driver.Tap("btnSetting"));
    game.driver.Run(1);
    game.driver.Tap("btnContinue");
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
}

TEST(InLevel, AcceptingTheQuickFinishTurnsItOn) {
    Game game(20);
    LevelData& data = LevelControl::Instance().Data();
    // The test leaves isOpenQuickPassLv alone. The button of the pop-up has to turn the quick
    // finish on, and the board that finishes itself below shows that it did.
    data.isAlreadyUnlockPassLv = data.isFirstUnlockQucikPass = true;
    ASSERT_TRUE(QuickPass::Instance().CheckQuickPassLvGuide());
    game.driver.Run(1);
    ASSERT_TRUE(game.driver.Tap("QuickPassPopUI/btnUseItem"));
    game.driver.Run(1);
    EXPECT_FALSE(game.driver.IsShown("QuickPassPopUI"));
    game.Deal({"1/1/1", "2/2/2", "3/3/3", "3/2/1"});
    game.Pour({3, 0});
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
}

TEST(InLevel, TheQuickFinishIsAsQuickAsAPlayer) {
    Game game(45);
    LevelData& data = LevelControl::Instance().Data();
    data.isAlreadyUnlockPassLv = data.isOpenQuickPassLv = true;
    std::vector<double> pours;
    Tracked counter;
    game.Board().onPour.Add({&counter, [&](const Step&) { pours.push_back(Frame::Current().time); }});
    // The pour made by hand takes the 4, after which 3, 2 and 1 each go to their own tube. That
    // makes four pours in all.
    game.Deal({"1/2/3/4", "1/1/1", "2/2/2", "3/3/3", "4/4/4", ""});
    game.Pour({0, 4});
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.Board().IsLevelCom(); }));
    ASSERT_GE(pours.size(), 3);
    // The first entry is the pour made by hand and is left out. With four pours, the time between
    // the second and the last covers two gaps, hence the division by size - 2. The check for at
    // least three pours above keeps the divisor from being 0.
    EXPECT_LT((pours.back() - pours[1]) / double(pours.size() - 2), .7);
}

TEST(InLevel, TheQuickFinishContinuesAfterARevival) {
    Game game(20);
    LevelControl& levels = LevelControl::Instance();
    levels.Data().isAlreadyUnlockPassLv = true;
    levels.Data().isOpenQuickPassLv = false;
    levels.Data().coinNum = 1000;
    game.Deal({"1/1/1", "2/2/2", "3/3/3", "3/2/1"});
    game.Pour({3, 0});
    ASSERT_TRUE(game.Rest());
    // Two pours are still needed but only one is left, so the quick finish, turned on in the
    // settings below, runs out of pours halfway and the revival is offered.
    levels.curStep = 1;
    ASSERT_TRUE(game.driver.Tap("btnSetting"));
    game.driver.Run(1);
    game.driver.Tap("btnQuickPassLv");
    game.driver.Tap("btnContinue");
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameReliveUI/btnRelive"); }));
    game.driver.Run(.5);
    // The one pour left can complete colour 2, after which 3 is the only unfinished colour.
    EXPECT_EQ(game.driver.TextOf("texCupNum"), "Only 1");
    game.driver.Tap("btnRelive");
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
}

TEST(InLevel, TheQuickFinishContinuesAfterARevivalOfferedAgain) {
    Game game(20);
    LevelData& data = LevelControl::Instance().Data();
    data.isAlreadyUnlockPassLv = data.isOpenQuickPassLv = true;
    game.Deal({"1/1/1/2", "2/2/2", "1"});  // as if a decided board was resumed
    // Nothing has been poured since the deal, so the revival itself must set the quick finish
    // going.
    LevelControl::Instance().GameRelive();
    game.driver.Run(1);
    ASSERT_TRUE(game.driver.Tap("btnRelive"));
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
}

TEST(InLevel, ALevelCanBeWonWhileTheSettingsOpen) {
    Game game(50);
    game.Deal({"1/1/1", "1"});
    ASSERT_TRUE(game.driver.Tap("btnSetting"));
    // These taps go straight to the board and not through the screen, so the winning pour is made
    // although the settings are opening over it. The exit button pressed afterwards must not
    // prevent the settlement.
    game.Board().Tap(1);
    game.Board().Tap(0);
    game.driver.Run(1);
    ASSERT_TRUE(game.driver.Tap("btnExitGame"));
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
}

TEST(InLevel, AfterGivingUpWithOpenSettingsTheGameContinues) {
    Game game(4);
    ASSERT_TRUE(game.driver.Tap("btnSetting"));
    game.driver.Run(1);
    LevelControl::Instance().GameRelive();  // as if the last pour was made while the settings opened
    // The buttons follow the order of the screens: declining the revival leads to the failure
    // screen, from there the way goes home, and the start button opens a level again. Settings
    // left open over one of them would make its tap fail.
    for (const std::string_view button : {"GameReliveUI/btnExit", "GameFailUI/btnExit", "HomeMenuUI/btnStart"}) {
        game.driver.Run(2);
        ASSERT_TRUE(game.driver.Tap(button));
    }
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.IsReady(); }));
}

TEST(InLevel, TheBackKeyDoesNothingWhileAScreenOpens) {
    Game game(14);
    LevelControl::Instance().GameRelive();
    // The wait ends as soon as the screen is shown, so the key arrives while it is still opening.
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameReliveUI"); }));
    game.driver.Press(SDLK_ESCAPE);
    game.driver.Run(.3);
    EXPECT_FALSE(game.driver.IsShown("HostExitDialog"));
    EXPECT_TRUE(game.driver.IsShown("GameReliveUI"));
}

TEST(InLevel, AForcedGuideAllowsOnlyItsTarget) {
    Game game(12);
    game.Pour(*FirstUsefulMove(game.Board().Tubes()));
    ASSERT_TRUE(game.Rest());
    int told = 0;
    Tracked owner;
    Object& target = *game.driver.Find("btnRestart");
    ForceGuideCtrl& guide = ForceGuideCtrl::Instance();
    guide.Show(target, {.size = Vec2(130), .isCircle = true}, {&owner, [&] { ++told; }});
    guide.SetGuideTexShow("Start here!", {-300, -280});
    guide.SetHandRectPos({0, -60}, {0, 180});
    game.driver.Run(.3);
    const Object& hand = game.driver.Find("Finger")->Child(0);
    EXPECT_LT(Canvas::ToScreen(hand, hand.transform.Rect().Center()).x, Canvas::ToScreen(hand, {}).x)
        << "the hand must point from the left";
    // While the guide is shown, taps anywhere but on its target must be refused. The one step made
    // above is there to prove it: it must survive these two taps and vanish only with the restart
    // that the hand's tap triggers.
    EXPECT_FALSE(game.driver.Tap("btnSetting"));
    EXPECT_FALSE(game.driver.Tap("cup0"));
    EXPECT_EQ(game.Board().Record().Steps().size(), 1u);
    EXPECT_TRUE(game.driver.Tap("Finger"));
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(game.Board().Record().Steps().empty()) << "the tap on the hand must also press the button below it";
    // A point near the edge of the button, as a fraction of the 540 by 960 screen, because TapAt
    // takes positions from 0 to 1.
    const Vec2 edge = Canvas::ToScreen(target, target.transform.Rect().At({.5f, .1f})) / Vec2(540, 960);
    // A tapSize of 0 sets no limit of its own, so the tap near the edge is heard. With 30 only the
    // middle of the opening counts, and the same tap must be ignored.
    for (const auto& [tapSize, heard] : {std::pair(Vec2(0), 1), {Vec2(30), 0}}) {
        told = 0;
        guide.Show(target, {.size = Vec2(130), .tapSize = tapSize}, {&owner, [&] { ++told; }});
        game.driver.Run(.3);
        game.driver.TapAt(edge.x, edge.y);
        EXPECT_EQ(told, heard);
    }
    guide.CloseForceGuideUI();
    game.driver.RunFrames(2);
    EXPECT_TRUE(game.driver.Tap("btnSetting"));
}

TEST(InLevel, AGuideCanBeFollowedBeforeItsHandAppears) {
    Game game(1);
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("imgCupHand"); }));
    // Raises the event directly, so the guide begins anew. No frame runs before the tap on the
    // first tube, which leaves the hand no time to appear, and the guide must go on to step 2 all
    // the same.
    MainFunUICtrl::Instance().onRestarted();
    game.Board().Tap(*game.Board().Cups()[0]);
    EXPECT_EQ(GuideControl::Instance().CurGuideConfig()->GuideStep, 2);
    game.driver.Run(.5);
    EXPECT_TRUE(game.driver.IsShown("imgCupHand"));
    EXPECT_EQ(game.driver.log.Count("", Severity::Exception), 0);
}

TEST(InLevel, TwoRestartsPointOutTheExtraTube) {
    Game game(8);
    const auto startAnewTwice = [&] {
        for (int i = 0; i < 2; ++i) {
            EXPECT_TRUE(game.driver.Tap("btnRestart"));
            game.driver.Run(1);
        }
    };
    startAnewTwice();
    EXPECT_TRUE(game.driver.IsShown("AddCup/objTipGuide"));
    EXPECT_TRUE(game.driver.Tap("AddCup"));
    game.driver.Run(1);
    EXPECT_FALSE(game.driver.IsShown("AddCup/objTipGuide"));
    startAnewTwice();
    EXPECT_FALSE(game.driver.IsShown("AddCup/objTipGuide"))
        << "the tip must not be shown again, because a level has only one added tube";
}

/// Starts the game several times with the same files, and kills it in between.
class KilledGame : public testing::Test {
protected:
    /// A game at level 12 whose progress has been saved.
    struct FirstRun : Game {
        explicit FirstRun(const KilledGame& test) : Game(12, test.folder / "first") {
            // Losing the focus makes the game save, and regaining it lets the play go on.
            driver.SetFocused(false);
            driver.SetFocused(true);
        }
    };
    /// Copies the files as they are at this moment, for the next start.
    void Kill(Game& game) const { CopyPlayerFiles(game.driver, folder / "next"); }

    // Must stay before folder, which is initialised from its path. The first game keeps running in
    // "first" after a kill, so the copy goes to "next", where its orderly end can't change
    // anything.
    const TemporaryFolder device;
    const std::filesystem::path folder = device.path;
};

TEST_F(KilledGame, ComesBackWithTheSameBoard) {
    std::vector<Tube> tubes, start;
    int steps = 0;
    {
        FirstRun game(*this);
        start = game.Board().Tubes();
        for (int i = 0; i < 3; ++i) {
            game.Pour(*FirstUsefulMove(game.Board().Tubes()));
            game.Rest();
        }
        MainFunUICtrl::Instance().addCupItemControl.AddOneCup(false);
        MainFunUICtrl::Instance().tapItemControl.UseDirect(1, false);
        game.Pour(*FirstUsefulMove(game.Board().Tubes()));
        // The last pour isn't waited for. The board counts it as made before the water has
        // arrived, so the next start must show it as finished.
        tubes = game.Board().Tubes();
        steps = LevelControl::Instance().curStep;
        Kill(game);  // while the water still flows
    }
    // Level 0 asks for no particular level, so the game resumes the saved one.
    Game game(0, folder / "next");
    EXPECT_EQ(LevelControl::Instance().CurLevelIndex(), 12);
    EXPECT_EQ(game.Board().Tubes(), tubes);
    EXPECT_EQ(LevelControl::Instance().curStep, steps);
    EXPECT_EQ(Difference(game.Board()), "");
    EXPECT_TRUE(game.Board().IsTapReady() && MainFunUICtrl::Instance().tapItemControl.isUsing);
    while (game.Board().Undo()) game.driver.RunFrames(1);
    // Undoing takes back pours but not the added tube, so the first board is expected with an
    // empty tube at its end.
    start.push_back({.capacity = 4});
    EXPECT_EQ(game.Board().Tubes(), start) << "after a restart, all pours must still be undoable";
}

TEST_F(KilledGame, StillRestartsFromTheOriginalBoard) {
    std::vector<Tube> start;
    {
        FirstRun game(*this);
        start = game.Board().Tubes();
        // Changes the colours as a shuffle does. The call and the frames after it let the new
        // board reach the files, so the next start resumes the changed board and only the restart
        // button brings back the first one.
        game.Board().Redeal(Redeal(start));
        MainFunUICtrl::Instance().OnBoardChanged();
        game.driver.RunFrames(2);
        Kill(game);
    }
    Game game(0, folder / "next");
    ASSERT_NE(game.Board().Tubes(), start);
    game.driver.Tap("btnRestart");
    game.driver.Run(1);
    EXPECT_EQ(game.Board().Tubes(), start);
}

TEST_F(KilledGame, StillWinsAFinishedLevel) {
    {
        FirstRun game(*this);
        ASSERT_TRUE(game.Win());
        Kill(game);  // before the settlement
    }
    // The saved board is already won, so the start leads to the settlement and not to a board to
    // play on. That is why a plain driver is used here instead of a Game.
    Driver driver({.start = [] { OpenGame(0); }, .dataFolder = folder / "next"});
    EXPECT_TRUE(driver.RunUntil([&] { return driver.IsShown("GameSettleUI"); }, 20));
    EXPECT_EQ(LevelControl::Instance().CurLevelIndex(), 13);
}

TEST_F(KilledGame, SavesAPurchaseTogetherWithItsPayment) {
    // Coins and skins are compared as a pair, so a save that holds the payment without the skin,
    // or the skin without the payment, fails.
    const auto belongings = [] { return std::pair(Purse::CurCoinNum(), CupSkinControl::Instance().UnlockSkinNums()); };
    std::pair<int, int> before, after;
    {
        FirstRun game(*this);
        Purse::AddCoin(1000);
        game.driver.RunFrames(1);
        before = belongings();
        ASSERT_TRUE(CupSkinControl::Instance().UnlockByCoin());
        game.driver.RunFrames(2);
        after = belongings();
        Kill(game);
    }
    // Makes sure that the purchase changed something; otherwise the last comparison would say
    // nothing.
    ASSERT_NE(before, after);
    const std::string events = Files::Read(folder / "next/events.log").value_or("");
    EXPECT_THAT(events, testing::HasSubstr("  item_get "));
    EXPECT_THAT(events, testing::HasSubstr("  item_use "));
    Game game(0, folder / "next");
    EXPECT_EQ(belongings(), after);
}

TEST_F(KilledGame, KeepsTheRewardsOfVideosAndRevivals) {
    const auto hint = []() -> MainFunPropControl& { return MainFunUICtrl::Instance().tipItemControl; };
    {
        FirstRun game(*this);
        hint().AddItemNum(-hint().CurHaveNum(), false);
        game.driver.RunFrames(2);
        ASSERT_TRUE(game.driver.Tap("TipItem/btnItemAD"));
        ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("HostVideo/btnCollect"); }, 60));
        game.driver.Tap("HostVideo/btnCollect");
        game.driver.Run(.5);
        // The focus doesn't change after this point, so the reward and the revival must reach the
        // files by themselves within the next two frames.
        LevelControl::Instance().Relive();
        game.driver.RunFrames(2);
        Kill(game);
    }
    Game game(0, folder / "next");
    EXPECT_EQ(hint().CurHaveNum(), hint().itemConfig->AddNumByAD);
    // The expected value is reliveAddStep alone: a revival sets the remaining pours and doesn't
    // add to those left before.
    EXPECT_EQ(LevelControl::Instance().curStep, Setting().reliveAddStep);
}

TEST_F(KilledGame, KeepsItsBoardWhenAnUpdateChangesTheLevel) {
    {
        Game game(12, folder / "first");
        NormalBoardManager& manager = DataManagerPool::Of<NormalBoardManager>();
        game.driver.SetFocused(false);
        // A valid board, as each of the colours 9 to 12 occurs four times, but not the one the
        // level deals. The next start must trust the save and not compare it with the level's
        // table.
        manager.data.levelDataStr = {
            "9_0/9_0/9_0/10_0", "10_0/10_0/10_0/9_0", "11_0/11_0/11_0/12_0", "12_0/12_0/12_0/11_0", "#", "#"};
        manager.OnSave();
        Kill(game);
    }
    Game game(0, folder / "next");
    EXPECT_EQ(game.TubeAt(0), "9/9/9/10");
}

TEST_F(KilledGame, RestartsALevelWhoseSaveIsDamaged) {
    // Each entry spoils the save in another way: a negative or a huge number in a step, a unit
    // that isn't a number, a well-formed row that no longer fits the others, and no rows at all.
    const std::vector<std::function<void(SavedBoard&)>> damages = {
        [](SavedBoard& board) { board.stepRecoder = {"0_-1_1_1_0_4_0"}; },
        [](SavedBoard& board) { board.stepRecoder = {"0_1_1_1_0_900000000_0"}; },
        [](SavedBoard& board) { board.levelDataStr.front() = "1_0/x/2"; },
        [](SavedBoard& board) { board.levelDataStr.front() = "1_0/1_0/1_0/1_0"; },
        [](SavedBoard& board) { board.levelDataStr.clear(); },
    };
    for (size_t i = 0; i < damages.size(); ++i) {
        SCOPED_TRACE(i);
        // Without this, the first game of the next round would resume the progress of the round
        // before.
        std::filesystem::remove_all(folder / "first");
        std::vector<Tube> start;
        {
            FirstRun game(*this);
            start = game.Board().Tubes();
            NormalBoardManager& manager = DataManagerPool::Of<NormalBoardManager>();
            // The damage is done in memory and then written by OnSave, so the files themselves are
            // well formed and only their content is wrong. The next start must report it with
            // exactly one error and deal the level anew.
            damages[i](manager.data);
            manager.OnSave();
            Kill(game);
        }
        Game game(0, folder / "next");
        EXPECT_EQ(game.Board().Tubes(), start);
        EXPECT_EQ(game.driver.log.Count("", Severity::Error), 1);
    }
}

TEST(InLevel, TapsAppearOnlyAtTubesThatCanRunOut) {
    Game game(20);
    // Compares in both directions: a tap must be shown at a partly filled tube and hidden at an
    // empty or filled one. It runs again after the pour and after the undo, because both change
    // which tubes qualify.
    const auto expectTaps = [&] {
        for (const auto& cup : game.Board().Cups()) {
            const Tube& tube = game.Board().TubeOf(*cup);
            EXPECT_EQ(game.driver.IsShown(fmt::format("cup{}/objTap", cup->Index())),
                      !tube.IsEmpty() && !tube.IsFilled())
                << cup->Index();
        }
    };
    MainFunUICtrl::Instance().tapItemControl.UseDirect(1, false);
    expectTaps();
    game.Pour(*FirstUsefulMove(game.Board().Tubes()));
    ASSERT_TRUE(game.Rest());
    ASSERT_TRUE(game.Board().IsTapReady()) << "a normal pour must leave the tap open";
    expectTaps();
    game.driver.Tap("Revoca");
    expectTaps();
}

TEST(InLevel, ABoostContinuesAfterASuddenEnd) {
    Game game(20);
    ProcessControl::Instance().curProcessData.isOpenThreeRatioInMainFun = true;
    DataManagerPool::Of<ThreeRatioUIManager>().data.curTimeCount = 100;  // as a sudden end leaves it
    game.driver.SetFocused(false);
    game.driver.SetFocused(true);
    // Of the 100 seconds, two whole ones pass in 2.5, which leaves 98.
    game.driver.Run(2.5);
    EXPECT_EQ(ThreeRatioUIControl::Instance().Factor(), 3);
    EXPECT_EQ(ThreeRatioUIControl::Instance().CurTimeCount(), 98);
}

TEST(InLevel, ABoostAlsoEndsInTheBackground) {
    Game game(20);
    ProcessControl::Instance().curProcessData.isOpenThreeRatioInMainFun = true;
    const float normal = game.Board().cupCurOperateSpRatio;
    ThreeRatioUIControl::Instance().AddTimeCount(50);
    EXPECT_EQ(game.Board().cupCurOperateSpRatio, 3 * normal);
    game.driver.SetFocused(false);
    // Moves the clock without running frames. The 60 seconds exceed the 50 of the boost, so on
    // return the time must be 0, not negative, and the pouring speed back to normal.
    Clock::Advance(60);
    game.driver.SetFocused(true);
    EXPECT_EQ(ThreeRatioUIControl::Instance().CurTimeCount(), 0);
    EXPECT_EQ(game.Board().cupCurOperateSpRatio, normal);
}

/// Taps at random for ten minutes. Useful pours in between also lead to settlements and home.
TEST(InLevel, RandomTapsNeverBlockTheGame) {
    // Times are counted in frames here, 60 to the second, so the screen may stay covered for at
    // most 360 frames and the whole run takes 36000.
    constexpr int second = 60, longest = 6 * second;
    Game game(20);
    game.driver.Resize(180, 320);  // a small window is drawn faster
    // The fixed seed repeats the same taps in each run, so a failure can be reproduced.
    Random chance(11);
    ISDK::Current().Answer(AppInfoOperations::ShowMoreGameStatic, [] { return false; });  // no way to other games
    int covered = 0;
    for (int time = 0; time < 600 * second;) {
        const std::optional<Move> move = FirstUsefulMove(game.Board().Tubes());
        if (move && game.IsReady() && chance.Int(0, 3) == 0)
            game.Pour(*move);
        else
            game.driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
        const int frames = chance.Int(1, 20);
        game.driver.RunFrames(frames);
        time += frames;
        // True only if the level is the one open screen and no ad is shown. Otherwise a pop-up or
        // an ad could be the reason for the mask.
        const bool isAlone = MainFunUICtrl::Instance().View() && UIModule::UIList().size() == 1 &&
                             !game.driver.IsShown("HostVideo") && !game.driver.IsShown("HostInterstitial");
        // Adds up frames of unbroken cover; a single look without the mask starts the count again
        // at 0.
        covered = isAlone && game.driver.IsShown("imgFullMask") ? covered + frames : 0;
        ASSERT_LT(covered, longest) << "the screen has been covered for too long at frame " << time;
        if (isAlone && game.Board().IsAtRest()) ASSERT_EQ(Difference(game.Board()), "") << time;
    }
    EXPECT_EQ(game.driver.log.Count("", Severity::Exception), 0);
    // Passing 21 from a start at 20 takes at least two wins, which shows that the taps also got
    // through settlements.
    EXPECT_GT(LevelControl::Instance().CurLevelIndex(), 21);
}

TEST(Redeal, KeepsSortedTubesAndLeavesAPour) {
    // Seeded so that the 400 deals below are the same in each run.
    Random::Shared().Seed(3);
    const auto tubes = *ReadTubes({"1/1/1", "2/3/4/5", "3/2/5/4", "5/4/3/2", "4/5/2/3", "6"}, {});
    for (int i = 0; i < 200; ++i) {
        const std::vector<Tube> dealt = Redeal(tubes);
        // The sorted 1s must stay in place, and each tube must keep its number of units, since a
        // deal changes colours and not fill levels.
        ASSERT_EQ(dealt.front(), tubes.front());
        for (size_t t = 0; t < tubes.size(); ++t) ASSERT_EQ(dealt[t].Count(), tubes[t].Count());
        ASSERT_TRUE(FirstUsefulMove(dealt)) << i;
    }
    // Each unfinished colour has a tube of its own, but too few units to fill it.
    const auto stuck = *ReadTubes({"1/1/1", "2/2/2", "3/3", "4/4/4", "5/5/5", "6/6/6/6"}, {});
    for (int i = 0; i < 200; ++i) {
        const std::vector<Tube> dealt = Redeal(stuck);
        // Only the finished tube has to stay. No two tops of the others match, so Redeal must mix
        // even sorted tubes to create a pour.
        ASSERT_EQ(dealt.back(), stuck.back());
        ASSERT_TRUE(FirstUsefulMove(dealt)) << i;
    }
    std::vector<Colour> row{1, 1, 1, 1, 2, 3};
    BreakRuns(row);
    // The run of four 1s is cut after two: the third 1 changes places with the 2, which leaves two
    // runs of two.
    EXPECT_THAT(row, ElementsAre(1, 1, 2, 1, 1, 3));
}

}  // namespace
}  // namespace watersort
