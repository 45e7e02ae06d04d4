#include "engine/models/solid.h"
#include "engine/models/solid_drawing.h"
#include "engine/models/sun.h"
#include "engine/platform/window.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/scene/world.h"

#include <gtest/gtest.h>

#include <cstdlib>

using namespace engine;

namespace {
class Solids : public testing::Test {
protected:
    Solids() {
        EXPECT_TRUE(Window::Instance().Open("solids", 180, 320, true));
        Renderer::Instance();
        PlacedSolids::Instance();
        SolidDrawing::Instance();
        World::Instance();  // last, as in the application
        camera = &Object::Create("camera").Add<Camera>();
        camera->orthographic = true;
        camera->size = 10;
        camera->clears = true;
        camera->transform.SetPosition({0, 20, -20});
        camera->transform.SetAngles({45, 0, 0});
        Object::Create("sun").Add<Sun>();
        AddBox({0, -1, 0}, {30, 1, 30}, 90).throwsShadow = false;
        AddBox({3, 1, 2}, {1, 2, 1}, 160);
        car = &AddBox({-3, 6, 0}, {1, 1, 1}, 220);  // high up: its shadow lies elsewhere
        Run(20);
    }

    Solid& AddBox(Vec3 place, Vec3 size, uint8_t color) {
        Solid& solid = Object::Create("box").Add<Solid>();
        solid.SetPalette(std::make_shared<const Pixels>(Pixels{1, 1, 4, {color, color, 99, 255}}));
        solid.SetShape(box, 0);
        solid.transform.SetPosition(place);
        solid.transform.SetScale(size);
        return solid;
    }

    void Run(int frames) {
        for (int i = 0; i < frames; ++i) Renderer::Instance().DrawFrame();
    }

    /// Pixels in which the kept picture is another one than all drawn anew.
    int WrongPixels() {
        Run(20);
        const Pixels kept = Renderer::Instance().Screenshot();
        SolidDrawing::Instance().ForgetPictures();
        Run(1);
        const Pixels fresh = Renderer::Instance().Screenshot();
        int wrong = 0;
        for (size_t i = 0; i < kept.data.size(); i += 4) wrong += std::abs(kept.data[i] - fresh.data[i]) > 8;
        return wrong;
    }

    Session session;
    ModelPtr box = MakeBlock({Vec3(-1), Vec3(1)});
    Camera* camera = nullptr;
    Solid* car = nullptr;
};
}  // namespace

TEST_F(Solids, LeaveNothingBehindWhereTheyWere) {
    const Pixels before = Renderer::Instance().Screenshot();
    for (int i = 0; i < 12; ++i) {
        car->transform.SetPosition({-3 + i * .3f, 6, i * -.2f});
        Run(1);
    }
    EXPECT_LT(SolidDrawing::Instance().figures.fine, .12f) << "more was drawn than what has changed";
    EXPECT_EQ(WrongPixels(), 0);
    EXPECT_NE(before.data, Renderer::Instance().Screenshot().data);
    car->object.Destroy();
    World::Instance().Bury();
    EXPECT_EQ(WrongPixels(), 0);
}

TEST_F(Solids, CostNothingWhileAllStandStill) {
    EXPECT_FALSE(SolidDrawing::Instance().Prepare(180, 320));
    car->transform.SetPosition({0, 6, 0});
    EXPECT_TRUE(SolidDrawing::Instance().Prepare(180, 320));
}

TEST_F(Solids, AreShiftedWithAParallelCamera) {
    for (int i = 0; i < 12; ++i) {
        camera->transform.SetPosition({float(i) * .25f, 20, -20 + float(i) * .25f});
        Run(1);
        EXPECT_EQ(SolidDrawing::Instance().figures.quick, 0);
    }
    EXPECT_LT(WrongPixels(), 60) << "edges may be half a pixel off";
}
