/*
 * Checks the parts of a level's stage around the sorting itself: doors, basket marks, camera,
 * lesson steps and vibration. Each test starts a level with Shed, changes the state through the
 * game's own objects and lets the driver run long enough for animations to end. What was changed
 * is then compared with values noted before, so the tests do not depend on exact positions.
 */
#include "engine/models/solid.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "sorting/level/hud/main_ui.h"
#include "tests/sorting/game.h"

#include <algorithm>
#include <vector>

namespace sorting {

TEST(Stage, DoorsArrowsAndTheCameraOfTheBasketsCanBeReset) {
    Shed shed(3);
    DoorAni& doors = shed.Board().closet.Doors();
    const auto edges = [&] {
        // One corner of each solid in world space is enough to notice that a door has moved or
        // turned.
        std::vector<Vec3> edges;
        for (const Solid* solid : doors.object.GetAll<Solid>()) edges.push_back(solid->transform.ToWorld(Vec3(1)));
        return edges;
    };
    const std::vector<Vec3> shut = edges();
    shed.OpenDoors();
    EXPECT_NE(edges(), shut);
    doors.CloseDoor();
    doors.Refresh();
    EXPECT_EQ(edges(), shut);

    BasketMask& marks = *UIModule::GetUI<MainUI>()->basketMask.Get();
    const auto shown = [&] { return std::ranges::count_if(marks.object.Children(), &Object::IsActive); };
    const auto signs = shown();
    marks.SelectBasketTip(*shed.Board().row.Baskets().back().Get());
    EXPECT_EQ(shown(), signs + 1);
    marks.UnselectBasketTipByType();
    EXPECT_EQ(shown(), signs);

    SceneObjFinder& stage = SceneObjFinder::Instance();
    const float usual = stage.camera->fieldOfView;
    stage.ChangeCameraField();
    shed.driver.Run(1.6);
    EXPECT_FLOAT_EQ(stage.camera->fieldOfView, usual + 6);
    // A new window size must not undo the widened view; it lasts until another level starts.
    shed.driver.Resize(700, 960);
    EXPECT_FLOAT_EQ(stage.camera->fieldOfView, usual + 6);
    shed.Levels().SkipLevel(5);
    EXPECT_FLOAT_EQ(stage.camera->fieldOfView, usual);
}

TEST(Stage, AnyStepOfALessonCanBeSetInALevelWithoutOne) {
    Shed shed(5);  // a level without a lesson
    shed.OpenDoors();
    const auto opens = [&](GridType type) {
        const auto is = [&](const Ref<GridEntity>& grid) { return grid->content.type == type; };
        const Ref<GridEntity> grid = *std::ranges::find_if(shed.Board().closet.Grids(), is);
        const Vec2 place = Shed::Share(grid->OnScreen({.5f, .5f, 0}));
        shed.driver.TapAt(place.x, place.y);
        shed.driver.Run(.6);
        return shed.Moves().curGridEntity == grid;
    };
    // This step waits for a drawer. A tap on another grid opens nothing, and the right tap ends
    // the lesson, as the level has no further steps.
    GuideControl::Instance().SetGuideStep(GuideStep::ChooseGrid2);
    EXPECT_FALSE(opens(GridType::Tops));
    EXPECT_TRUE(opens(GridType::Drawer));
    EXPECT_FALSE(GuideControl::Instance().IsGuiding());
}

TEST(Stage, ThingsPutAwayAndTheEndOfALevelVibrate) {
    using Felt = std::vector<std::pair<int64_t, int>>;
    Felt felt;
    Shed shed(3);
    // Takes the place of the platform's vibration and notes each call, so that both strength and
    // number can be compared.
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
    // The end of the level adds exactly one more pulse of the same kind.
    EXPECT_EQ(felt, (Felt{{20, 0}, {20, 0}}));
}

}  // namespace sorting
