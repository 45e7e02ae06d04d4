/*
 * Plays levels in a complete game by pours, taps and drags, and compares the recorded board with
 * the tubes on the screen. The record changes as soon as a pour is accepted, while the animation
 * follows, so many tests look at both in the middle of a pour and again at rest. The last tests
 * feed damaged levels and damaged saves to the game and check that the harm stays where it is.
 */
#include "tests/watersort/game.h"

#include "engine/core/random.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <filesystem>
#include <fstream>

namespace watersort {
namespace {

TEST(Play, ALevelIsPlayedToItsEndAndTheNextOneComes) {
    Game game(12);
    // The solver gets no real limit, so it runs until it has an answer for the board as it was
    // dealt.
    Solver solver;
    solver.Start(game.Board().Tubes());
    ASSERT_TRUE(solver.Continue(INT_MAX) && solver.Answer().isFound);
    const std::vector<Move> way = solver.Answer().moves;
    // The budget is read before the first pour; each pour of the solution must then cost exactly
    // one step.
    const int budget = LevelControl::Instance().curStep;

    for (const Move move : way) {
        // Taps may come as soon as both tubes stand; the others go on pouring meanwhile.
        ASSERT_TRUE(game.driver.RunUntil([&] {
            return game.StateOf(move.from) == CupState::CupIdel && game.StateOf(move.to) == CupState::CupIdel;
        }));
        game.Pour(move);
    }
    EXPECT_EQ(LevelControl::Instance().curStep, budget - int(way.size()));
    EXPECT_TRUE(game.Board().IsLevelCom()) << "the level must be solved before the animations end";
    EXPECT_TRUE(game.driver.RunUntil([&] { return LevelControl::Instance().CurLevelIndex() == 13; }));
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }));
}

TEST(Play, TwoTubesPourIntoOneWhileAThirdIsLifted) {
    Game game(12);
    // Tubes are written from bottom to top, and # is an empty one, so the 2s lie on top in the
    // first two tubes.
    game.Deal({"1/2", "3/2/2", "#", "4/4/4", "4"});
    game.Pour({0, 2});
    game.driver.Run(.3);
    // The first tube must already be pouring when the second one starts, or the two pours would
    // not overlap.
    ASSERT_EQ(game.StateOf(0), CupState::PushWater);
    game.Pour({1, 2});
    game.Tap(3);
    game.driver.Run(.1);
    // One unit from the first tube and two from the second are recorded before the water has
    // settled.
    EXPECT_EQ(game.TubeAt(2), "2/2/2");
    EXPECT_TRUE(game.Board().Cups()[3]->IsLifted()) << "other tubes must react during a pour";
    // A 4 cannot go onto a 2, so this tap is the refused pour.
    game.Tap(2);
    game.driver.Run(.2);
    EXPECT_EQ(game.StateOf(3), CupState::CupIdel) << "after a refused pour, the tube must be set down";
    // The fourth 4 fills the tube, which makes it finished.
    game.Pour({4, 3});
    ASSERT_TRUE(game.Rest());
    EXPECT_EQ(Difference(game.Board()), "");
    EXPECT_TRUE(game.Board().Cups()[3]->IsCom());
    game.Tap(3);
    EXPECT_FALSE(game.Board().CurSelectCupItem()) << "a finished tube must not be lifted";
}

TEST(Play, ADraggedTubeIsPouredWhereItIsReleased) {
    Game game(12);
    game.Deal({"1/2", "#", "3", "#"});
    const CupLayout& layout = game.Board().Layout();
    // The distance between two neighbours serves as the unit for the drags: one reaches the next
    // tube, three the last.
    const double apart = layout.places[1].middle.x - layout.places[0].middle.x;
    game.driver.Drag("cup0", apart, 0);
    EXPECT_EQ(game.TubeAt(1), "2");
    game.Rest();
    game.driver.Drag("cup0", 20, 0);
    EXPECT_TRUE(game.Board().Cups()[0]->IsLifted()) << "a tube that was hardly dragged must stay lifted";
    game.driver.Drag("cup0", 3 * apart, 0);
    EXPECT_EQ(game.TubeAt(3), "1") << "a lifted tube can also be dragged";
}

TEST(Play, AHiddenColourComesOutWhenItLiesOnTop) {
    Game game(24);
    ASSERT_TRUE(LevelControl::Instance().CurIsMaskLevel());
    // Looks at the topmost layer that is shown, not at the record.
    const auto isHidden = [&](int cup) { return game.WaterAt(cup).water.Items().back().isHidden; };
    game.Deal({"1/1/3/3", "#"});
    game.Pour({0, 1});
    game.driver.Run(.35);
    // The record has already lost both 3s, although the pour is still being shown.
    EXPECT_EQ(game.TubeAt(0), "1/1");
    game.driver.RunUntil([&] { return game.WaterAt(0).water.Items().size() == 2; });
    EXPECT_TRUE(isHidden(0)) << "the next colour must stay hidden until the pour ends";
    game.Rest();
    EXPECT_FALSE(isHidden(0));
}

TEST(Play, ATapHurriesThePour) {
    // Each measurement plays the same pour in a new game, and the time is that of the frames, so
    // both can be compared.
    const auto secondsFor = [](int taps) {
        Game game(12);
        game.Deal({"1/2/2/2", "#"});
        game.Pour({0, 1});
        const double start = Frame::Current().time;
        for (; taps > 0; --taps) game.Tap(1);
        game.Rest();
        return Frame::Current().time - start;
    };
    // If the pour takes 2 seconds without taps, for example, two taps must bring it below 1.4.
    EXPECT_LT(secondsFor(2), secondsFor(0) * .7);
}

TEST(Play, AfterRandomTapsTheTubesShowTheRecord) {
    Game game(39);
    ProcessControl::Instance().curProcessData.isOpenNewPop = false;
    // The seed is fixed, so a failure comes back in the same round.
    Random chance(5);
    for (int round = 0; round < 150; ++round) {
        const int cups = int(game.Board().Cups().size());
        for (int taps = chance.Int(1, 12); taps > 0; --taps) {
            game.Board().Tap(chance.Int(0, cups - 1));
            game.driver.RunFrames(chance.Int(0, 25));
        }
        if (round % 9 == 4) game.driver.Tap("btnRestart");
        // The steps are refilled in each round, so that the random pours never use them up.
        LevelControl::Instance().curStep = 100;
        game.driver.Run(.2);
        // A tube that is still lifted is tapped once more to set it down, since the comparison
        // needs all tubes in their places.
        if (Vessel* held = game.Board().CurSelectCupItem()) game.Board().Tap(held->Index());
        ASSERT_TRUE(game.Rest()) << round;
        // The comparison follows without another frame, so an undone step must be shown at once.
        if (round % 5 == 0) game.Board().Undo();
        ASSERT_EQ(Difference(game.Board()), "") << round;
    }
}

TEST(Play, TubesWearTheSkinAndSuitTheBackground) {
    Game game(12);
    // The addresses only tell one image from another and are never followed.
    std::vector<const void*> worn;
    const auto look = [&] {
        game.driver.RunFrames(2);
        worn.push_back(game.driver.Find("cup0/imgFrame")->Get<Image>()->GetSprite().get());
    };
    look();
    CupSkinControl::Instance().UseSkin(206);
    look();
    BgSkinControl::Instance().UseSkin(103);  // a light background
    look();
    EXPECT_NE(worn[0], worn[1]);
    EXPECT_NE(worn[1], worn[2]);
    EXPECT_TRUE(CupSkinControl::Instance().CheckIsUnlock(201));
}

TEST(Play, ADamagedRowIsRefusedAsAWhole) {
    Game game(12);
    LevelControl& levels = LevelControl::Instance();
    // The rows hold something that is no number, a colour out of range, and more units than a tube
    // can take.
    for (const char* damaged : {"1/x/2", "1/99", "1/1/1/1/1/1/1/1/1/1"}) {
        levels.curLevelConfig.waters = {"1/2", damaged};
        ConsoleRecord log;
        EXPECT_FALSE(game.Board().LoadLevelCups(*game.Board().Area())) << damaged;
        EXPECT_EQ(log.Count("", Severity::Error), 1) << damaged;
        // The good first row must not leave a tube behind either.
        EXPECT_TRUE(game.Board().Cups().empty());
    }
}

TEST(Play, DamagedSavesDoNotAffectOthers) {
    const TemporaryFolder device;
    std::vector<std::filesystem::path> saves;
    {
        Game game(12, device.path);
        game.driver.SetFocused(false);
    }
    for (const auto& file : std::filesystem::recursive_directory_iterator(device.path))
        for (const std::string_view name : {"CupSkinManager", "BgSkinManager"})
            if (file.path().filename().string().find(name) != std::string::npos) saves.push_back(file.path());
    // Two managers with a save and a backup each make four files.
    ASSERT_EQ(saves.size(), 4u) << "each save must have a backup";
    // The text breaks off before its closing brace. Backups are damaged too, so nothing is left to
    // restore the skins from.
    for (const auto& save : saves) std::ofstream(save) << "{\"curUseSkinId\": 99";
    {
        Game game(12, device.path);
        EXPECT_TRUE(game.driver.IsShown("cup0"));
        // The skin falls back to 201, while the level from an undamaged save stays.
        EXPECT_EQ(CupSkinControl::Instance().CurSkinConfig().id, 201);
        EXPECT_EQ(LevelControl::Instance().CurLevelIndex(), 12);
    }
}

}  // namespace
}  // namespace watersort
