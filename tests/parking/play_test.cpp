#include "tests/parking/game.h"

#include "engine/content/content.h"
#include "engine/platform/temporary_folder.h"
#include "framework/resources/resources_module.h"
#include "parking/base/yard/yard_plan.h"

namespace parking {
namespace {

TEST(Play, FromTheFirstStartFromLevelToLevel) {
    TemporaryFolder folder;
    {
        Game game(folder.path);
        for (int level = 1; level <= 12; ++level) {
            EXPECT_EQ(CurrentLevel(), level);
            const int gold = Player().GetGold();
            ASSERT_TRUE(game.Win()) << "level " << level;
            EXPECT_EQ(Player().GetGold(), gold + ConfigOfLevel(level).reward);
            ASSERT_TRUE(game.TapWhenShown("btn_continue")) << "level " << level;
            ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); })) << "level " << level;
        }
        game.Drag(Solve(Game::Yard().Rules()->Cells())[0]);  // and the game ends here
    }
    Game game(folder.path);
    EXPECT_EQ(CurrentLevel(), 13);
    EXPECT_EQ(game.driver.TextOf("level"), "Level 13");
    EXPECT_TRUE(game.Win());
}

}  // namespace
}  // namespace parking
