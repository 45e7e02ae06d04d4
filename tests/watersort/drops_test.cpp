/*
 * Tests the endgame mode through its screens. One test follows the guide that leads a player into
 * the new mode and checks that it doesn't come back later. The other leaves a level after one
 * pour, kills the game and expects the same board on return.
 */
#include "framework/screens/ui_module.h"
#include "sdk/report/report_manager.h"
#include "tests/watersort/side_modes.h"

namespace watersort {
namespace {

using Drops = SideModes;

TEST_F(Drops, TheGuideToANewModeIsForcedOnce) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("EndgameLevelUnlockPopUI/btnOK", 57, LevelModelType::EndgameLevel));
    ASSERT_TRUE(Shows("ForceGuideUI/Finger"));
    // A tap beside the button that the finger points to must not close the guide.
    game->driver.TapAt(.5, .5);
    game->driver.Run(.5);
    EXPECT_TRUE(game->driver.IsShown("ForceGuideUI"));
    ASSERT_TRUE(TapTo("btnEndgameLevelModel", "EndgameSelectUI/imgGuideHand"))
        << "the guide must continue on the next screen";

    UIModule::CloseForName("EndgameSelectUI");
    LevelControl::Instance().PlayLevel(57);
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    GoHome(57, LevelModelType::EndgameLevel);
    const auto isGuided = [this] { return game->driver.IsShown("ForceGuideUI"); };
    // Closes one window after another until the guide appears or nothing is left to close. A
    // window in front could otherwise delay the guide and make its absence look right.
    for (game->driver.Run(1.5); !isGuided() && CloseInFront();) game->driver.Run(.5);
    EXPECT_FALSE(isGuided());
}

TEST_F(Drops, ALevelThatWasLeftIsContinuedLater) {
    Start(2);
    GoHome(65);
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnEndgameLevelModel", "EndgameSelectUI/btnStart"));
    EndgameLevelControl::Instance().Select(2);  // the first one is still to be won
    ASSERT_TRUE(TapTo("EndgameSelectUI/btnStart", "cup0"));
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    game->Pour(*FirstUsefulMove(game->Board().Tubes()));
    // The water must have come to rest before the board is copied for the comparison.
    ASSERT_TRUE(game->Rest());
    const std::vector<Tube> board = game->Board().Tubes();
    ASSERT_TRUE(TapTo("btnExit", "EndgameSelectUI/btnStart"));
    EXPECT_FALSE(ReportManager::Instance().IsLevelRunning()) << "statistics would count the time at home";
    Kill();
    ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnEndgameLevelModel", "EndgameSelectUI/btnStart"));
    // Level 2 isn't selected again here, so the choice must have survived the kill as well as the
    // board.
    ASSERT_TRUE(TapTo("EndgameSelectUI/btnStart", "cup0"));
    EXPECT_EQ(game->Board().Tubes(), board);
}

}  // namespace
}  // namespace watersort
