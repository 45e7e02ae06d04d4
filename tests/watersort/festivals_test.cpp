#include "engine/platform/files.h"
#include "tests/watersort/side_modes.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/festivals/festival.h"

namespace watersort {
namespace {

TEST_F(SideModes, AFestivalLevelIsLostWithItsLastPour) {
    Start(2);
    Festival::NewYear().Play(true);
    ASSERT_TRUE(IsIn("btnExit"));
    LevelControl& levels = LevelControl::Instance();
    const std::vector<Tube> board = game->Board().Tubes();
    levels.curStep = 1;
    game->driver.RunFrames(2);
    EXPECT_EQ(game->driver.TextOf("texDownStep"), levels.GetStepTexShow());
    game->Pour(*FirstUsefulMove(board));
    ASSERT_TRUE(Shows("GameFailUI/btnRestart"));
    const std::string events = Files::Read(folder / "events.log").value_or("");
    EXPECT_NE(events.find(Setting().NewYearActivityName, events.find("activity_fail")), std::string::npos) << events;
    ASSERT_TRUE(game->TapUntil("GameFailUI/btnRestart",
                               [&] { return !game->driver.IsShown("GameFailUI") && game->IsReady(); }));
    EXPECT_EQ(levels.CurLevelModelType, LevelModelType::NewYearLevel);
    EXPECT_EQ(game->Board().Tubes(), board);
    EXPECT_EQ(levels.curStep, levels.curLevelConfig.StepBudget());
}

}  // namespace
}  // namespace watersort
