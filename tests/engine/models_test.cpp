/*
 * Checks that solids are drawn correctly although the renderer keeps its picture and redraws only
 * what changed, first in quick and later in fine quality. The fixture opens a small window with a
 * camera, a sun, a floor and two boxes, and draws until everything is fine. Tests then move, add
 * or remove something, draw some frames and either look at the figures of the last frame or let
 * WrongPixels compare the kept picture with a fresh one. The remaining tests cover models shown in
 * the interface, parts that move by their names, and damaged model files.
 */
#include "engine/application/renderer.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "engine/models/solid_drawing.h"
#include "engine/models/sun.h"
#include "engine/platform/window.h"
#include "engine/scene/camera.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/model_image.h"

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
        // The same on all machines: as with four processors and no graphics card.
        SolidDrawing::Instance().fineShare = .12f;
        camera = &Object::Create("camera").Add<Camera>();
        camera->orthographic = true;
        camera->size = 10;
        camera->clears = true;
        // From here, tilted down by 45 degrees, the camera looks at the origin.
        camera->transform.SetPosition({0, 20, -20});
        camera->transform.SetAngles({45, 0, 0});
        Object::Create("sun").Add<Sun>();
        AddBox({0, -1, 0}, {30, 1, 30}, 90).throwsShadow = false;
        AddBox({3, 1, 2}, {1, 2, 1}, 160);
        car = &AddBox({-3, 6, 0}, {1, 1, 1}, 220);  // high up: its shadow lies elsewhere
        Run(untilFine);
    }

    // The block reaches from -1 to 1, so size is half the extent: the floor at height -1 with size
    // 1 has its top at 0, and the car at height 6 reaches from 5 to 7.
    Solid& AddBox(Vec3 place, Vec3 size, uint8_t color) {
        Solid& solid = Object::Create("box").Add<Solid>();
        // A palette of one texel gives the whole solid a single color. It varies in red and green,
        // and red is the channel that WrongPixels compares.
        solid.SetPalette(std::make_shared<const Pixels>(Pixels{1, 1, 4, {color, color, 99, 255}}));
        solid.SetShape(box, 0);
        solid.transform.SetPosition(place);
        solid.transform.SetScale(size);
        return solid;
    }

    void Run(int frames) {
        for (int i = 0; i < frames; ++i) Renderer::Instance().DrawFrame();
    }

    /// Returns the number of pixels in which the cached picture differs from a completely redrawn one.
    int WrongPixels() {
        // Everything must have come to rest in fine quality first, otherwise parts that are still
        // rough would count as wrong. A call thus moves the scene on by 51 frames.
        Run(untilFine);
        const Pixels kept = Renderer::Instance().Screenshot();
        SolidDrawing::Instance().ForgetPictures();
        Run(1);
        const Pixels fresh = Renderer::Instance().Screenshot();
        int wrong = 0;
        // Only the red byte of each pixel is compared, and differences of up to 8 of 255 are
        // tolerated.
        for (size_t i = 0; i < kept.data.size(); i += 4) wrong += std::abs(kept.data[i] - fresh.data[i]) > 8;
        return wrong;
    }

    static constexpr int untilFine = 50;  ///< frames after which everything that stands still is in fine quality
    Session session;
    ModelPtr box = MakeBlock({Vec3(-1), Vec3(1)});
    Camera* camera = nullptr;
    Solid* car = nullptr;
};

/// Selects a driver without a graphics card that has only one sample per pixel.
struct SimpleDriver {
    SimpleDriver() { setenv(name, "softpipe", 1); }
    ~SimpleDriver() { unsetenv(name); }
    static constexpr const char* name = "GALLIUM_DRIVER";
};
// The order of the bases matters: SimpleDriver sets the variable before the constructor of Solids
// opens the window, and unsets it after Solids is gone.
class SolidsOfASimpleDriver : SimpleDriver, public Solids {};
}  // namespace

TEST_F(Solids, LeaveNothingBehindWhereTheyWere) {
    const Pixels before = Renderer::Instance().Screenshot();
    for (int i = 0; i < 11; ++i) {
        car->transform.SetPosition({-3 + i * .3f, 6, i * -.2f});
        Run(1);
    }
    // A reference, so it shows the figures of the latest frame whenever it is read.
    const SolidDrawing::Figures& figures = SolidDrawing::Instance().figures;
    EXPECT_LT(figures.fine + figures.quick, .3f) << "unchanged areas were drawn again";
    EXPECT_EQ(WrongPixels(), 0);
    EXPECT_NE(before.data, Renderer::Instance().Screenshot().data);
    car->object.Destroy();
    // Destroyed objects are cleared away here, before the next frame is drawn. From now on car
    // points to nothing and must not be used.
    World::Instance().Bury();
    EXPECT_EQ(WrongPixels(), 0);
}

TEST_F(SolidsOfASimpleDriver, AreSeen) {
    const Pixels picture = Renderer::Instance().Screenshot();
    // Half of the data is the start of row 160 of 320, so this is the red value at the left edge,
    // where only the floor is seen.
    EXPECT_GT(picture.data[picture.data.size() / 2], 40) << "the floor must be visible";
    EXPECT_EQ(WrongPixels(), 0);
}

TEST_F(Solids, CanMoveAtOnceWithoutDisturbingEachOther) {
    AddBox({0, 0, -7}, {9, 1, 3}, 250);
    Solid& other = AddBox({0, 3, -7}, Vec3(.5f), 20);  // against a bright background, the car against a dark one
    for (int i = 0; i < 6; ++i) {
        car->transform.SetPosition({-3 + i * .3f, 6, 0});
        other.transform.SetPosition({i * .3f, 3, -7});
        EXPECT_EQ(WrongPixels(), 0);
    }
}

TEST_F(Solids, KeepTheirQualityWhileManyMove) {
    const SolidDrawing::Figures& figures = SolidDrawing::Instance().figures;
    Solid &wide = AddBox({0, 3, -3}, {3, 1, 3}, 250), &small = AddBox({-3, .5f, 4}, Vec3(.5f), 20);
    wide.transform.SetAngles({0, 30, 0});
    Run(untilFine);
    for (int i = 1; i < 90; ++i) {
        small.transform.SetPosition({-3 + float(i % 2) * .3f, .5f, 4});
        // The interval must be odd for the solid to move at all: i is 1, 10, 19 and so on, so i %
        // 2 alternates and the place changes between .3 and 0. In the eight frames between, only
        // the small solid moves.
        if (i % 9 == 1) wide.transform.SetPosition({float(i % 2) * .3f, 3, -3});  // too large for fine quality
        Run(1);
        EXPECT_GT(figures.quick, 0) << "frame " << i;
    }
    camera->transform.SetPosition({3, 20, -20});  // by whole pixels, together with what is still rough
    EXPECT_EQ(WrongPixels(), 0);
}

TEST_F(Solids, AreRefinedBesideOnesThatAlwaysMove) {
    Solid& wide = AddBox({0, 6, -6}, {9, 1, 4}, 250);
    camera->size = 9;  // the whole image is drawn again, in quick quality
    float refined = 0;
    for (int i = 0; i < 120; ++i) {
        wide.transform.SetPosition({float(i % 2) * .3f, 6, -6});  // costs more than the share of a frame
        Run(1);
        // The figure covers just the last frame, in which little is refined, so the frames are
        // summed up.
        refined += SolidDrawing::Instance().figures.fine;
    }
    EXPECT_GT(refined, .4f) << "what stands still is still rough";
}

TEST_F(Solids, ComeToRestWhereTheyAre) {
    const Pixels before = Renderer::Instance().Screenshot();
    // The car goes to -2, then -2.97, then back to -3. The last step is so small that it could be
    // taken for no change, yet the picture must end up exactly as before.
    for (const float way : {1.f, .03f, 0.f}) {  // the last step is half a pixel
        car->transform.SetPosition({-3 + way, 6, 0});
        Run(1);
    }
    Run(untilFine);
    EXPECT_EQ(before.data, Renderer::Instance().Screenshot().data);
}

TEST_F(Solids, CostNothingWhileAllStandStill) {
    // The fixture has already drawn until everything is fine, so nothing is left to do at the size
    // of the window.
    EXPECT_TRUE(SolidDrawing::Instance().Prepare(180, 320).empty());
    car->transform.SetPosition({0, 6, 0});
    EXPECT_FALSE(SolidDrawing::Instance().Prepare(180, 320).empty());
}

TEST_F(Solids, ManyNewOnesAppearInTwoFrames) {
    const SolidDrawing& drawing = SolidDrawing::Instance();
    // A grid of 20 by 20 boxes from -4 to 3.6 on both axes. They are .6 wide but only .4 apart, so
    // they overlap.
    for (int i = 0; i < 400; ++i) AddBox({float(i % 20) * .4f - 4, 8, float(i / 20) * .4f - 4}, Vec3(.3f), 250);
    Run(1);
    EXPECT_EQ(drawing.figures.fine + drawing.figures.quick, 0) << "the first frame only updates the shadows";
    Run(1);
    EXPECT_GT(drawing.figures.fine + drawing.figures.quick, 0);
    Run(20);
    EXPECT_EQ(WrongPixels(), 0);
}

TEST_F(Solids, AreShiftedWithAParallelCamera) {
    for (int i = 0; i < 12; ++i) {
        // Only the position changes, not the angles, so the old picture can be moved along instead
        // of being drawn again in quick quality.
        camera->transform.SetPosition({float(i) * .25f, 20, -20 + float(i) * .25f});
        Run(1);
        EXPECT_EQ(SolidDrawing::Instance().figures.quick, 0);
    }
    EXPECT_LT(WrongPixels(), 60) << "edges may be half a pixel off";
}

TEST_F(Solids, FollowTheVisibleLayersOfTheirCamera) {
    Solid& sign = AddBox({0, 8, -4}, {2, 2, 2}, 250);
    sign.object.layer = 4;
    EXPECT_EQ(WrongPixels(), 0);
    const Pixels before = Renderer::Instance().Screenshot();
    // Clears bit 4 and leaves the others set, so that just the sign disappears.
    camera->visibleLayers = ~(1u << 4);
    Run(1);
    EXPECT_NE(before.data, Renderer::Instance().Screenshot().data);
    EXPECT_EQ(WrongPixels(), 0);
}

/// The image of a model in the interface is redrawn only when something in the model moves.
TEST_F(Solids, LiveInPicturesOfTheInterface) {
    Object& root = Canvas::CreateRoot("Interface").object;
    ModelImage& image = Object::Create("image", &root).Add<ModelImage>();
    image.transform.SetSize({200, 200});
    image.SetModel("missing");  // is shown as a block
    Run(20);
    // The picture to compare with is taken here, when the lambda is created, not when it is
    // called.
    const auto isSame = [this, before = Renderer::Instance().Screenshot()] {
        Run(1);
        return before.data == Renderer::Instance().Screenshot().data;
    };
    EXPECT_TRUE(isSame());
    EXPECT_EQ(Renderer::Instance().LastFrame().drawn, 0);
    image.Model()->transform.SetAngles({0, 10, 0});
    EXPECT_FALSE(isSame());

    const Pixels before = Renderer::Instance().Screenshot();
    // Draws a frame both before and after the change while the image is inactive, so the change
    // can't be noticed until the image is shown again.
    const auto changeHidden = [&](const std::function<void()>& change) {
        image.object.SetActive(false);
        Run(1);
        change();
        Run(1);
        image.object.SetActive(true);
        Run(1);
    };
    changeHidden([&] { image.Model()->transform.SetAngles({0, 60, 0}); });
    EXPECT_NE(before.data, Renderer::Instance().Screenshot().data);
    // The reference turns false once the object is destroyed, which shows that the old model
    // doesn't stay behind when another is set.
    const Ref<Object> model = image.Model();
    changeHidden([&] { image.SetModel("missing, too"); });
    EXPECT_FALSE(model);
    EXPECT_TRUE(image.Model());
}

TEST_F(Solids, HaveTheGivenSizeInPictures) {
    Object& root = Canvas::CreateRoot("Interface").object;
    ModelImage& image = Object::Create("image", &root).Add<ModelImage>();
    image.transform.SetSize({200, 200});
    image.SetModel("missing");
    const auto drawn = [&] {
        Run(20);
        Texture& texture = *image.GetTexture();
        const Pixels picture = texture.Read(0, 0, texture.Width(), texture.Height());
        int count = 0;
        // Counts the pixels whose alpha, the fourth byte, isn't 0, which are those covered by the
        // model.
        for (size_t at = 3; at < picture.data.size(); at += 4) count += picture.data[at] > 0;
        return count;
    };
    const int usual = drawn();
    image.portrait.scale = .5f;
    // Half the scale halves width and height, which leaves a quarter of the pixels. The tolerance
    // is a tenth of that.
    EXPECT_NEAR(drawn(), usual / 4, usual / 40);
    // The original is measured again after the copy was enlarged; with a shared texture it would
    // show the larger model.
    image.object.Copy(&root).Get<ModelImage>()->portrait.scale = 1;
    EXPECT_NEAR(drawn(), usual / 4, usual / 40) << "the copy has its own image of the model";
    image.portrait.shift = {0, 100, 0};
    EXPECT_EQ(drawn(), 0);
}

TEST(MovingPartsTest, MoveAsTheirNamesSay) {
    Session session;
    World& world = World::Instance();
    Object& model = Object::Create("model");
    const auto add = [&](const char* name) { return &Object::Create(name, &model).transform; };
    const Transform &sails = *add("spin"), &left = *add("legL2"), &right = *add("legR"), &wall = *add("wall");
    model.Add<MovingParts>();
    const auto step = [&](float way) {
        // Half a second in 30 steps. With a way of 3.6 the model moves .12 per step, or 7.2 per
        // second.
        for (int i = 0; i < 30; ++i) {
            model.transform.SetPosition(model.transform.Position() + Vec3(0, 0, way / 30));
            world.Start();
            world.Step(1 / 60.f);
        }
    };
    const auto isTurned = [](const Transform& part) {
        // Compares the part's upward axis with the world's; .05 is a turn of about 3 degrees. A
        // turn around the upward axis itself isn't noticed.
        return glm::distance(part.ToWorld()[1], Vec4(0, 1, 0, 0)) > .05f;
    };
    step(0);
    EXPECT_TRUE(isTurned(sails));
    EXPECT_FALSE(isTurned(left)) << "the legs must not move before the model does";
    step(3.6f);
    EXPECT_TRUE(isTurned(left));
    // Legs swing in opposite directions by the same angle, so their upward axes lean equally far
    // forwards and backwards.
    EXPECT_NEAR(left.ToWorld()[1].z, -right.ToWorld()[1].z, 1e-4);
    EXPECT_FALSE(isTurned(wall));
    step(0);
    EXPECT_FALSE(isTurned(left)) << "the legs must stop with the model";
}

TEST(ModelFiles, ThatAreDamagedBecomeBlocksInTheirSize) {
    ModelFile whole = *MakeBlock({{-1, 0, -2}, {1, 3, 2}});
    whole.parts[0].name = "door";
    const std::string bytes = whole.Write();
    ModelFile read;
    EXPECT_TRUE(read.Read(bytes));
    ModelFile damaged;
    EXPECT_FALSE(damaged.Read(bytes.substr(0, bytes.size() - 10)));
    // Reading failed at the missing end, but the names and sizes of the parts were already read
    // and are kept, which is enough to build blocks from.
    const ModelPtr block = MakeBlocks(damaged.parts);
    EXPECT_EQ(block->parts[0].name, "door");
    EXPECT_EQ(block->parts[0].Box().max, Vec3(1, 3, 2));
    whole.indices[4] = 999;  // a corner that isn't there
    EXPECT_FALSE(ModelFile().Read(whole.Write()));
    // The wrong corner is still in the file, but here the parts themselves can't be used, so
    // unlike above none may be kept.
    whole.parts[0].parent = 3;
    ModelFile torn;
    EXPECT_FALSE(torn.Read(whole.Write()));
    EXPECT_TRUE(torn.parts.empty()) << "no parts are kept if a parent is missing";
}
