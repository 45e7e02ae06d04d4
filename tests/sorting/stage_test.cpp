#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "tests/sorting/game.h"

#include <algorithm>
#include <vector>

namespace sorting {

TEST(Stage, AnyStepOfALessonCanBeAskedFor) {
    Shed shed(5);  // which has none
    shed.OpenDoors();
    const auto opens = [&](GridType type) {
        const auto is = [&](const Ref<GridEntity>& grid) { return grid->content.type == type; };
        const Ref<GridEntity> grid = *std::ranges::find_if(shed.Board().closet.Grids(), is);
        const Vec2 place = Shed::Share(grid->OnScreen({.5f, .5f, 0}));
        shed.driver.TapAt(place.x, place.y);
        shed.driver.Run(.6);
        return shed.Moves().curGridEntity == grid;
    };
    GuideControl::Instance().SetGuideStep(GuideStep::ChooseGrid2);
    EXPECT_FALSE(opens(GridType::Tops));
    EXPECT_TRUE(opens(GridType::Drawer));
    EXPECT_FALSE(GuideControl::Instance().IsGuiding());
}

TEST(Stage, WhatIsDoneToThingsIsFeltAndSoIsTheEnd) {
    using Felt = std::vector<std::pair<int64_t, int>>;
    Felt felt;
    Shed shed(3);
    ISDK::Current().Answer(SDKToolOperations::VibrateStatic,
                           [&](int64_t milliseconds, int strength) { felt.emplace_back(milliseconds, strength); });
    GlobalData::Vibration.Set(1);
    shed.OpenDoors();
    const SolutionTap tap = ReadSolution(3).front();
    shed.Open(shed.Grid(tap.grid));
    shed.Choose(shed.Basket(tap.group));
    shed.TapColumn(tap.x, tap.z);
    EXPECT_EQ(felt, (Felt{{20, 0}}));
    shed.Levels().LevelSuccess();
    EXPECT_EQ(felt, (Felt{{20, 0}, {20, 0}}));
}

}  // namespace sorting
