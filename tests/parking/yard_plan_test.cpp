/*
 * Checks how a yard is built from JSON rows and a table of models: `ReadYardRows` parses the text,
 * and `PlanYard` turns the rows into cells, cars, walks and things, or into nothing. The cells are
 * drawn as text, so that a single comparison covers the whole layout.
 */
#include "parking/base/yard/yard_plan.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

namespace parking {
namespace {

/// Draws a yard: '#' is a wall, each letter a car.
std::string Draw(const Yard& yard) {
    std::string drawn;
    for (int y = 0; y < yard.Height(); ++y) {
        for (int x = 0; x < yard.Width(); ++x) {
            const int found = yard.At({x, y});
            // Any value besides `Free` and `Wall` is the index of a car: 0 becomes 'a' and 1
            // becomes 'b'.
            drawn += found == Yard::Free ? '.' : found == Yard::Wall ? '#' : char('a' + found);
        }
        drawn += '\n';
    }
    return drawn;
}

TEST(YardPlan, ReadsRowsAndLeavesOutInvalidOnes) {
    ConfigTable<SceneModelConfig> models;
    models.Add({1, 0, "car_S7", 1});
    models.Add({2, 0, "car_M2", 2});
    models.Add({3, 1, "walker"});
    models.Add({4, 2, "place_2"});
    models.Add({5, 3, "hedge"});
    models.Add({6, 4, "hedge"});
    models.Add({7, 9, "who knows"});
    // Positions count from 1 and cells from 0: the hedge at [6, 5] with length 2 fills x 5 and 6
    // in y 4. Its model has kind 3 and lies along the row, while kind 4 runs down the column. The
    // walk takes up no cells.
    const auto plan = PlanYard(ReadYardRows(R"({"Datas": [
        {"id": 1, "level_id": 8, "model_id": 1, "pos": [1, 1], "dir": "right", "scene_excel_width": 7, "scene_excel_height": 5},
        {"id": 2, "model_id": 2, "pos": [6, 1], "dir": "up", "inverse": 1},
        {"id": 3, "model_id": 3, "npc_pos_list": "1;5|3;5"},
        {"id": 4, "model_id": 4, "pos": [4, 3]},
        {"id": 5, "model_id": 5, "pos": [6, 5], "wall_length": 2},
        {"id": 6, "model_id": 6, "pos": [1, 3], "wall_length": 2},
        {"id": 7, "model_id": 1, "pos": [2, 2], "dir": "up"},
        {"id": 8, "model_id": 5, "pos": [3, 6], "wall_length": 1},
        {"id": 9, "model_id": 7, "pos": [3, 3]},
        {"id": 10, "model_id": 8, "pos": [3, 3]},
        {"id": 3, "model_id": 3, "npc_pos_list": "1;5|3;5"}
    ]})"),
                               models);
    ASSERT_TRUE(plan);
    EXPECT_EQ(Draw(plan->Cells()), "aaa..bb\naaa..bb\n#..##bb\n#..##bb\n.....##\n");
    // Row 7 starts on a cell of the first car, row 8 would lie in y 5 of a yard of height 5, model
    // 7 has the unknown kind 9, and model 8 isn't in the table. Id 3 is listed for its second row;
    // the first one stays.
    EXPECT_EQ(plan->leftOut, (std::vector{7, 8, 9, 10, 3}))
        << "rows must be left out if their place is taken or outside, their kind or model is unknown, or their id "
           "exists";
    EXPECT_EQ(plan->level, 8);
    EXPECT_EQ(plan->cars[0].color, 7);
    EXPECT_EQ(plan->cars[1].size, 2);
    EXPECT_TRUE(plan->cars[1].place.isTurned);
    ASSERT_EQ(plan->walks.size(), 1u);
    EXPECT_EQ(plan->walks[0], (std::vector{Cell{0, 4}, Cell{2, 4}}));
    EXPECT_TRUE(plan->things[0].isPlace);
}

TEST(YardPlan, ADamagedFileIsNoYard) {
    const ConfigTable<SceneModelConfig> models;
    // Besides broken JSON, this covers valid JSON without rows and a row that gives no size.
    for (const char* text : {"", "{", "{}", R"({"Datas": []})", R"({"Datas": [{"id": 1}]})"})
        EXPECT_FALSE(PlanYard(ReadYardRows(text), models)) << text;
}

}  // namespace
}  // namespace parking
