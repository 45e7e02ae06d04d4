/*
 * Proves that each level can be solved: every tap of a stored solution must put something away,
 * and the last one must fill the closet.
 */
#include "tests/sorting/game.h"

#include <fmt/format.h>

namespace sorting {

/// Plays the solutions of all levels by touches, ten levels in each test.
class Solutions : public testing::TestWithParam<int> {};

TEST_P(Solutions, PutEverythingAway) {
    const int first = GetParam();
    Shed shed(first);
    LevelData& progress = Progress();
    // Marks the lessons as done, so that they don't interfere with the touches.
    progress.firstLevelGuide = progress.secondLevelGuide = progress.thirdLevelGuide = true;
    for (int level = first; level < first + 10; ++level) {
        shed.Levels().SkipLevel(level);
        shed.driver.RunFrames(2);
        shed.OpenDoors();
        for (const SolutionTap& tap : ReadSolution(level)) {
            shed.Open(shed.Grid(tap.grid));
            shed.Choose(shed.Basket(tap.group));
            // The score is read before each tap, so a tap without effect stops the test at once
            // and names the level.
            const int before = shed.Board().score.placed;
            shed.TapColumn(tap.x, tap.z);
            ASSERT_GT(shed.Board().score.placed, before)
                << fmt::format("level {}, {}: kind {} at {} {}", level, tap.grid, tap.group, tap.x, tap.z);
        }
        EXPECT_TRUE(shed.Board().score.IsFull()) << level;
    }
}

// The first levels are 1, 11 and so on up to 141, which covers 1 to 150.
INSTANTIATE_TEST_SUITE_P(AllLevels, Solutions, testing::Range(1, 150, 10));

}  // namespace sorting
