/*
 * Adds a level mode with its own screen to a running game, then plays it from entry through two
 * restarts and a win back to the home screen. The mode supplies little more than a level and a
 * screen name, so the rest has to work through what LevelMode and MainFunUI provide.
 */
#include "tests/watersort/game.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/level/hud/main_fun_ui.h"

namespace watersort {
namespace {

/// A way to play that says only what it must, on a screen of its own.
struct PuddlesUI : MainFunUI {};
// Always plays row 1 of its table, whatever level the player has reached.
class Puddles : public LevelMode {
public:
    Puddles() : LevelMode(LevelModelType(40), {.level = "mainfunui"}) {}
    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(1); }
    int GetLevelReportIndex() const override { return 1; }

private:
    LateLevels levels{"FestivalLevelConfig"};
};

TEST(NewMode, IsPlayedOnItsOwnScreenAndLeft) {
    Game game(2);
    LevelControl& levels = LevelControl::Instance();
    Screens::Register<PuddlesUI>("MainMenu_IOS/mainfunui");  // content is found however it is spelled
    levels.AddMode(Owned<LevelMode>(new Puddles()));
    levels.Mode(LevelModelType(40))->EnterModel();
    ASSERT_TRUE(game.driver.RunUntil([&] { return UIModule::GetUI<PuddlesUI>() && game.IsReady(); }));
    EXPECT_EQ(UIModule::GetUI("MainFunUI"), nullptr) << "two levels lie over each other";
    EXPECT_EQ(UtilityHelper::LevelScreen(), UIModule::GetUI<PuddlesUI>());

    // A copy of the untouched board, used to find the move and to recognise a complete restart.
    const std::vector<Tube> start = game.Board().Tubes();
    // The second round repeats the same pour, which is possible only if the first restart brought
    // back the exact board. It also shows that restarting works more than once.
    for (int time = 1; time <= 2; ++time) {
        game.Pour(*FirstUsefulMove(start));
        ASSERT_TRUE(game.Rest());
        ASSERT_NE(game.Board().Tubes(), start);
        ASSERT_TRUE(game.TapUntil("btnRestart", [&] { return game.Board().Tubes() == start; })) << "time " << time;
        ASSERT_TRUE(game.driver.RunUntil([&] { return game.IsReady(); }));
    }
    ASSERT_TRUE(game.Win());
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }, 20));
    levels.ExitModel(LevelExit::Home);
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("HomeMenuUI/btnStart"); }, 20));
}

}  // namespace
}  // namespace watersort
