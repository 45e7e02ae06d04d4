#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "tests/sorting/game.h"

#include <vector>

namespace sorting {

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
