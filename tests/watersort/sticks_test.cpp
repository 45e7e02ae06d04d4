/*
 * Checks the levels that are played with beads on sticks: the way into them from Home, the wheel
 * of levels, pouring and undoing, the pictures, and their place in the ordinary path. Tests that
 * need a board enter the mode and wait for IsReady() before they touch it, because the cups belong
 * to the level that was opened last. Several of them compare two things that must agree, the units
 * in the board's record and the bead objects on the screen. Tests of pictures skip the board: they
 * change the tables first and then build a single bead or stick from its template.
 */
#include "engine/core/random.h"
#include "engine/scene/template.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/image.h"
#include "framework/screens/ui_module.h"
#include "tests/watersort/side_modes.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/extras/sticks/circle_list_mono.h"
#include "watersort/extras/sticks/pick_item.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/sticks/stick_item_ctrl.h"
#include "watersort/player/skins/bg_skin_control.h"

#include <array>

namespace watersort {
namespace {

using Sticks = SideModes;

TEST_F(Sticks, TheBeadGardenIsAnnouncedPlayedAndContinued) {
    Start(2);
    GoHome(63, LevelModelType::StickLevel);
    ASSERT_TRUE(TapTo("StickModelUnlockPopUI/btnOK", "btnStickLevelModel"));
    ASSERT_TRUE(TapTo("btnStickLevelModel", "StickModelLevelUI/btnStart"));
    ASSERT_TRUE(TapTo("StickModelLevelUI/btnStart", "cup0"));
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    // Ordinary levels name their first tube cup0 as well, so the type of the cup has to tell
    // whether sticks were opened.
    ASSERT_TRUE(dynamic_cast<StickItemCtrl*>(game->Board().Cups()[0].get()));
    // A fatal failure inside a called function ends just that function. The macro carries it on,
    // so that this test stops too.
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    ASSERT_TRUE(TapTo("btnSetting", "SettingUI/btnExitGame"));
    EXPECT_EQ(game->driver.TextOf("texExitGame"), "Back to the levels");
    game->driver.Run(.5);
    ASSERT_TRUE(game->driver.Tap("SettingUI/btnContinue"));
    game->driver.Run(.5);

    // The sum is noted before the win, so that the settlement can be checked to pay exactly
    // CurPassLvCoin().
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(Shows("GameSettleUI"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
    ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
    const AlphaGroup& board = *game->driver.Find("MainFun_StickModelUI/objBoard")->Get<AlphaGroup>();
    EXPECT_TRUE(game->driver.RunUntil([&] { return board.alpha == 0; }, 2))
        << "the board must fade out behind the result";
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "StickModelLevelUI/btnStart"));
    EXPECT_EQ(StickLevelControl::Instance().CurMaxLevelIndex(), 2);
    ASSERT_TRUE(TapTo("StickModelLevelUI/btnBack", "HomeMenuUI/btnStart"));
}

TEST_F(Sticks, TheBubbleAtANewModeDisappearsWithItsGuide) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("StickModelUnlockPopUI/btnOK", 63, LevelModelType::StickLevel));
    ASSERT_TRUE(Shows("ForceGuideUI/Finger"));
    EXPECT_TRUE(game->driver.IsShown("objStickTipGuide"));
    ASSERT_TRUE(TapTo("btnStickLevelModel", "StickModelLevelUI/btnStart"));
    // Ends the guide from outside, then comes back to Home by way of an ordinary level. Home is
    // thus opened anew and has to leave out the bubble that it showed before.
    StickLevelControl::Instance().EndGuide();
    UIModule::CloseForName("StickModelLevelUI");
    LevelControl::Instance().PlayLevel(63);
    GoHome(63);
    EXPECT_FALSE(game->driver.IsShown("objStickTipGuide"));
}

TEST_F(Sticks, TheListOfLevelsFollowsTheFingerAlongItsCurve) {
    Start(2);
    GoHome(63);
    StickLevelData& data = DataManagerPool::Of<StickLevelManager>().data;
    // Both values are set before the list opens, so that the wheel starts at level 60, which is
    // also the highest one reached.
    data.curSelectLevelIndex = data.curMaxLevelIndex = 60;
    UIModule::Open("StickModelLevelUI", Args(false));
    UIModule::CloseForName("HomeMenuUI");
    game->driver.Run(1);
    // Drags from one point to another, gives the wheel a second to come to rest and returns the
    // level in its middle. In these coordinates y grows upwards, so .35 to .85 is a drag towards
    // the top.
    const auto after = [&](Vec2 from, Vec2 to) {
        game->driver.DragAt(std::array{from, to});
        game->driver.Run(1);
        return game->driver.Find("objMiddle")->Get<CircleListMono>()->Middle();
    };
    // Each drag goes on from the level where the last one ended, so the order of these checks
    // matters: 60 to 58, back to 60, to 58 again, and the tiny drag stays at 58. The same upward
    // movement turns the wheel in opposite directions on its two sides.
    EXPECT_EQ(after({.7, .35}, {.7, .85}), 58) << "dragged up on the right side";
    EXPECT_EQ(after({.3, .35}, {.3, .85}), 60) << "dragged up on the left side";
    EXPECT_EQ(after({.4, .5}, {.9, .5}), 58) << "dragged to the right";
    EXPECT_EQ(after({.5, .4}, {.5, .41}), 58) << "after a very short drag, the wheel must turn back";
}

TEST_F(Sticks, BeadsMoveAsTheRecordSays) {
    Start(2);
    GoHome(63);
    StickLevelControl::Instance().EnterModel();
    UIModule::CloseForName("HomeMenuUI");
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    game->Deal({"1/2/2/2", "3/3/2", "#"});
    // Writes one sign for each bead on a stick, ~ for a moving one and o for one at rest. A single
    // comparison thus covers both the number of beads and their rest.
    const auto beadsOf = [&](int stick) {
        std::string beads;
        for (const Object* bead : game->driver.Find(fmt::format("cup{}/objPicks", stick))->Children())
            beads += bead->Get<BallMoveReader>()->IsMoving() ? "~" : "o";
        return beads;
    };
    // The last number of a stick is its top bead. The three 2s of stick 0 match the 2 on top of
    // stick 1, but that stick already holds three of its four beads. The record is compared right
    // after the pour, the picture after Rest() has let the bead arrive.
    game->Pour({0, 1});
    EXPECT_EQ(game->TubeAt(1), "3/3/2/2") << "only one of the three beads fits";
    EXPECT_EQ(game->TubeAt(0), "1/2/2");
    ASSERT_TRUE(game->Rest());
    EXPECT_EQ(beadsOf(0), "ooo");
    EXPECT_EQ(beadsOf(1), "oooo");
    // There is no Rest() after this: undoing must put the bead back in its place at once, without
    // a flight.
    game->Board().Undo();
    EXPECT_EQ(beadsOf(0), "oooo");

    // The first tap lifts the beads and the second sets them down. The third follows without a
    // frame in between, so it meets beads that are still on their way.
    game->Tap(1);
    game->driver.Run(.3);
    game->Tap(1);
    game->Tap(1);
    EXPECT_TRUE(game->Board().Cups()[1]->IsLifted()) << "beads can be picked up again while they are set down";
}

TEST_F(Sticks, AStuckPlayerIsNotOfferedAUselessTap) {
    Start(2);
    GoHome(63);
    LevelControl& levels = LevelControl::Instance();
    // Plays the same offer with sticks and with tubes. In both modes, paying must bring one more
    // cup, whether or not a tap is available there.
    for (const auto& [mode, isTapOpen] :
         {std::pair(LevelModelType::StickLevel, false), {LevelModelType::NormalModel, true}}) {
        levels.Mode(mode)->EnterModel();
        UIModule::CloseForName("HomeMenuUI");
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        if (isTapOpen) game->Board().SetTapReady(true);
        levels.Data().ReplayAddCupLevels = {levels.CurLevelKey()};  // the next offer would be a tap
        Purse::AddCoin(1000);
        // Counted before the offer opens, since buying changes the list of cups.
        const size_t cups = game->Board().Cups().size();
        UIModule::Open("DeadReplayUI");
        ASSERT_TRUE(Shows("DeadReplayUI/btnCoinGet"));
        game->driver.Run(.5);
        ASSERT_TRUE(game->driver.Tap("DeadReplayUI/btnCoinGet"));
        EXPECT_EQ(game->Board().Cups().size(), cups + 1) << int(mode);
        game->driver.Run(.5);
    }
}

TEST_F(Sticks, AfterRandomTapsTheBeadsShowTheRecord) {
    Start(2);
    GoHome(63);
    StickLevelControl::Instance().EnterModel();
    UIModule::CloseForName("HomeMenuUI");
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    CupCtrl& board = game->Board();
    // The fixed seed repeats the same taps in each run, so a failure in some round can be
    // reproduced.
    Random chance(7);
    for (int round = 0; round < 40; ++round) {
        for (int taps = chance.Int(1, 12); taps > 0; --taps) {
            board.Tap(chance.Int(0, int(board.Cups().size()) - 1));
            // The pause may be zero frames, so taps also arrive while beads are still moving.
            game->driver.RunFrames(chance.Int(0, 20));
        }
        // Resets come in rounds 4, 13, 22 and 31, undos in rounds divisible by 5, so no round has
        // both. The reset may interrupt moving beads, while the undo below acts on a board at rest
        // and is compared without any further wait.
        if (round % 9 == 4) board.ResetAllCups();
        // The last tap may have left beads lifted, and these must be back on their stick before
        // the pictures are compared.
        board.PutDown();
        ASSERT_TRUE(game->Rest()) << round;
        if (round % 5 == 0) board.Undo();
        // Both texts list the beads in order. The first seven letters of a sprite's name give its
        // colour, so a bead of colour 3 must show a picture whose name starts with bead-03.
        for (const auto& stick : board.Cups()) {
            std::string shown, held;
            for (const Object* bead : game->driver.Find(fmt::format("cup{}/objPicks", stick->Index()))->Children())
                shown += bead->FindBelow("Img")->Get<Image>()->GetSprite()->name.substr(0, 7) + " ";
            for (const Unit& unit : board.TubeOf(*stick).units) held += fmt::format("bead-{:02} ", unit.colour);
            ASSERT_EQ(shown, held) << "stick " << stick->Index() << " in round " << round;
        }
        if (board.IsLevelCom()) break;
    }
}

TEST_F(Sticks, TheTableSaysHowMuchOfAStickCoversItsBeads) {
    Start(2);
    // The sizes are shares of a bead's height of 112. With 40 percent hidden, 60 remain: kind 1
    // splits them into .3 at the top and .3 at the bottom, 33.6 each; kind 3 puts all .6, or 67.2,
    // at the top; kind 2 also splits them, but moves both parts by .4, or 44.8, towards the
    // middle.
    const struct {
        int kind, hidden;
        float above, below, inwards;
    } cases[] = {{0, 50, 2 / 3.f, 2 / 3.f, 0},
                 {1, 100, 0, 0, 0},
                 {1, 40, .3f, .3f, 0},
                 {2, 40, .3f, .3f, .4f},
                 {3, 40, .6f, 0, 0}};
    for (const auto& each : cases) {
        // All rows get the same rule, so the result does not depend on which row the bead reads.
        // This must happen before SetData(), which sizes the picture.
        for (StickResConfig& row : TableOf<StickResConfig>()) {
            row.rSizeRange.clear();
            row.rStickInsertRange = {each.kind};
            row.rStickInsertValue = {each.hidden};
        }
        PickItem bead;
        bead.BindObject(Template::Get("ui/MainMenu/items/PickItem").Instantiate(&Object::Create("bench")));
        bead.SetData({.colour = 3});
        const Transform &above = bead.Get("imgTopShow")->transform, &below = bead.Get("imgDownShow")->transform;
        EXPECT_FLOAT_EQ(above.Height(), 112 * each.above) << each.kind;
        EXPECT_FLOAT_EQ(below.Height(), 112 * each.below) << each.kind;
        EXPECT_FLOAT_EQ(above.AnchoredPosition().y, -112 * each.inwards) << each.kind;
        EXPECT_FLOAT_EQ(below.AnchoredPosition().y, 112 * each.inwards) << each.kind;
        bead.sceneObject->Destroy();
    }
}

TEST_F(Sticks, ThePictureOfAFinishedStickFitsIntoItsHeight) {
    Start(2);
    for (StickResConfig& row : TableOf<StickResConfig>()) row.isLiveChangeCom = {0, 1000};
    for (const int capacity : {1, 4}) {
        StickItem stick;
        stick.BindObject(Template::Get("ui/MainMenu/items/StickItem").Instantiate(&Object::Create("bench")));
        // The tube is full and holds a single colour, as a finished one does. The parentheses of
        // the vector make as many copies of the unit as the capacity says.
        stick.ShowTube({.capacity = capacity, .units = std::vector<Unit>(size_t(capacity), Unit{.colour = 3})});
        stick.ShowCompleted(true);
        ASSERT_EQ(stick.Get("imgCap")->ChildCount(), 1);
        const StickSize size = SizeOfStick(capacity);
        const Vec2 picture = stick.Get("imgCap")->Child(0).transform.Size();
        // The picture has the height of a bead unless the stick leaves less room between its two
        // feet. The check after it demands that the width shrinks by the same factor, so that the
        // picture is not distorted.
        EXPECT_FLOAT_EQ(picture.y, std::min(beadSize.y, size.height - 2 * size.foot)) << capacity;
        EXPECT_FLOAT_EQ(picture.x / picture.y, beadSize.x / beadSize.y) << capacity;
        stick.sceneObject->Destroy();
    }
}

TEST_F(Sticks, InTheEditionForVideosTheWorkshopIsABackgroundForAllLevels) {
    Start(2);
    AdjustToolMono::Instance().isVideoStickModel = true;
    DataManagerPool::Of<StickLevelManager>().data.isAreadyUnlock = true;
    constexpr int workshop = 112, meadow = 103;
    // The background decides, not the kind of level: 112 brings the workshop even to an ordinary
    // level, and with 103 it is absent even from a level with sticks. That last case is the one
    // that shows the tip.
    const struct {
        int background;
        LevelModelType mode;
        bool isWorkshop, hasTip;
    } cases[] = {{workshop, LevelModelType::NormalModel, true, false},
                 {meadow, LevelModelType::StickLevel, false, true},
                 {workshop, LevelModelType::StickLevel, true, false}};
    for (const auto& each : cases) {
        BgSkinControl::Instance().UseSkin(each.background);
        LevelControl::Instance().Mode(each.mode)->EnterModel();
        // IsReady() may still hold for the level before, so some time passes before it is asked.
        game->driver.Run(1);
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        EXPECT_EQ(game->driver.IsShown("MainFun_StickModelUI"), each.isWorkshop) << each.background;
        EXPECT_EQ(game->driver.IsShown("objStickModelTip"), each.hasTip) << each.background;
    }
}

/// Starts the game with sticks in some levels of the path.
class BeadGameStart : public GameStart {
    // The flag is changed between reading the tables and InitChannelData(), which has to run again
    // to take it over from the row.
    bool ReadTables() override {
        // The qualified name reaches the free function. A plain ReadTables() would find this
        // method and call itself without end.
        if (!watersort::ReadTables()) return false;
        constexpr int inForce = 2001;
        TableOf<ProcessDyConfig>().Find(inForce)->isAddStickModelInL = 1;
        ProcessControl::Instance().InitChannelData();
        return true;
    }
};

TEST_F(AlternativeModes, SomeLevelsOfThePathHaveBeads) {
    // Set before Start(), which needs it to build the game with the changed table.
    build = [] {
        constexpr int gameId = 3001;
        BuildGame<BeadGameStart, AudioSpecialDeal>(gameName, gameId);
    };
    constexpr int first = 31, second = 41;
    Start(first);
    // Asks the board anew at each call, because another level brings other cups.
    const auto hasBeads = [&] { return dynamic_cast<StickItemCtrl*>(game->Board().Cups()[0].get()) != nullptr; };
    const auto play = [&](int level) {
        LevelControl::Instance().PlayLevel(level);
        game->driver.Run(1);
        return game->driver.RunUntil([&] { return game->IsReady(); });
    };
    EXPECT_TRUE(hasBeads());
    EXPECT_TRUE(game->driver.IsShown("objStickModelTip"))
        << "the tip must be shown when beads appear for the first time";
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(Shows("GameSettleUI"));

    ASSERT_TRUE(play(first + 1));
    EXPECT_FALSE(hasBeads());
    EXPECT_FALSE(game->driver.IsShown("MainFun_StickModelUI"));
    ASSERT_TRUE(play(second));
    EXPECT_TRUE(hasBeads());
    // Level 41 has beads again, but the player met them in level 31, so the tip must stay away.
    EXPECT_TRUE(game->driver.IsShown("MainFun_StickModelUI"));
    EXPECT_FALSE(game->driver.IsShown("objStickModelTip"));
}

}  // namespace
}  // namespace watersort
