/*
 * Draws small scenes into a 108 by 192 window and compares single pixels, or whole pictures, with
 * what is expected. A test builds objects under the root canvas, draws a frame and then reads a
 * screenshot or the counts of the last frame. Many tests concern partial drawing: after a change,
 * the updated picture must match one drawn from nothing, although little was rebuilt or drawn.
 * Colours are read back as hex text, at points measured in canvas units from the middle.
 */
#include "engine/application/renderer.h"
#include "engine/core/console.h"
#include "engine/platform/temporary_folder.h"
#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/scene/post_effect.h"
#include "engine/scene/world.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/mask.h"
#include "engine/ui/particles.h"
#include "engine/ui/text.h"
#include "tests/pictures.h"

#include <gtest/gtest.h>

#include <functional>
#include <stdexcept>

using namespace engine;

namespace {

/// Draws on a small screen, 10 units of the canvas to the pixel, and reads colours back.
class Drawing : public testing::Test {
protected:
    void SetUp() override {
        // A fatal failure here makes the test framework skip the test body, so no test runs with a
        // root that is still null.
        ASSERT_TRUE(Window::Instance().Open("test", 108, 192, true));
        root = &Canvas::CreateRoot("Interface").object;
    }

    // The min of the place is used as the anchored position, which by default is the middle of the
    // picture and not its corner: {{0, 0}, {600, 600}} covers -300 to 300 both ways. The colour
    // must be one that can be parsed, as the result is used unchecked.
    Image& Add(Object& parent, Rect place, const char* color = "#FFFFFF", SpritePtr sprite = nullptr) {
        Object& object = Object::Create("picture", &parent);
        object.transform.SetSize(place.size);
        object.transform.SetAnchoredPosition(place.min);
        Image& image = object.Add<Image>();
        image.SetColor(*Color::Parse(color));
        image.SetSprite(std::move(sprite));
        return image;
    }

    /// Returns a sprite of 60 by 60 texels, a red frame around green.
    static SpritePtr Framed(Vec4 slices) {
        Pixels pixels{60, 60, 4, std::vector<uint8_t>(60 * 60 * 4)};
        for (int i = 0; i < 60 * 60; ++i) {
            const int x = i % 60, y = i / 60;
            // The frame is 20 texels wide on each side, which leaves a green square from 20 to 39.
            const bool isFrame = x < 20 || y < 20 || x >= 40 || y >= 40;
            const uint8_t texel[] = {uint8_t(isFrame ? 255 : 0), uint8_t(isFrame ? 0 : 255), 0, 255};
            std::copy_n(texel, 4, &pixels.data[i * 4]);
        }
        const auto texture = std::make_shared<Texture>(pixels);
        // The slices give the widths of the borders that keep their size when the sprite is
        // stretched. With {} the whole sprite is stretched evenly.
        return std::make_shared<Sprite>(Sprite{"framed", texture, {{0, 0}, {60, 60}}, {60, 60}, slices});
    }

    /// Returns the colour at a point of the canvas, measured from its middle.
    static std::string ColorAt(Vec2 point) {
        const Pixels picture = Renderer::Instance().Screenshot();
        // Canvas units go up from the middle and rows go down from the top, so y is turned over.
        // The point {290, -290} becomes column 54 + 29 = 83 and row 96 + 29 = 125. The point must
        // lie within the window.
        const int x = int(point.x / 10 + picture.width / 2.f), y = int(picture.height / 2.f - point.y / 10);
        const uint8_t* texel = &picture.data[(y * picture.width + x) * 4];
        return Color{texel[0] / 255.f, texel[1] / 255.f, texel[2] / 255.f}.ToHex();
    }

    static void AddText(Object& parent, Rect place, const char* words) {
        Object& object = Object::Create("text", &parent);
        object.transform.SetSize(place.size);
        object.transform.SetAnchoredPosition(place.min);
        object.Add<Text>().SetWords(words);
    }

    // Draws one frame and returns how many widgets had to be rebuilt for it.
    static int DrawAgain() {
        Renderer::Instance().DrawFrame();
        return Renderer::Instance().LastFrame().rebuiltWidgets;
    }

    /// Returns the largest difference between the colours of the last frame and those of a completely redrawn one.
    static int DifferenceFromRedraw() {
        // The picture has to be copied before the renderer forgets it. Afterwards the last frame
        // is the complete one, so its counts no longer tell about the frame under test.
        const Pixels picture = Renderer::Instance().Screenshot();
        Renderer::Instance().ForgetPicture();
        DrawAgain();
        return FurthestApart(picture, Renderer::Instance().Screenshot());
    }

    // The test framework makes a new fixture for each test, so each test also has a session of its
    // own.
    Session session;
    // Not owned here; it is set by SetUp.
    Object* root = nullptr;
};

// Written as ToHex returns them, without a number sign, so they can be compared with it directly.
// Color::Parse takes them in this form too.
constexpr char black[] = "000000", red[] = "FF0000", green[] = "00FF00", blue[] = "0000FF", white[] = "FFFFFF";

TEST_F(Drawing, ACamerasPictureTakesOtherColours) {
    Add(*root, {{0, 0}, {600, 600}}, "#804020");
    auto& effect = Canvas::CameraOf(*root)->object.Add<ColorAdjustEffect>();
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), "804020") << "without a shader the colours stay";
    effect.shader = "color-adjust";
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), "804020") << "with the default factors of 1, the colours stay";
    // The factors stay set from here on and add up. Half the brightness turns 80, 40 and 20 into
    // 40, 20 and 10.
    effect.brightness = .5f;
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), "402010");
    effect.saturation = 0;
    DrawAgain();
    const std::string grey = ColorAt({0, 0});
    // Without saturation, the red and the blue part, 80 and 20 before, must have become equal.
    EXPECT_EQ(grey.substr(0, 2), grey.substr(4, 2));
    // Without contrast nothing of the picture is left but the middle grey, whatever the other
    // factors are.
    effect.contrast = 0;
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), "808080");
    effect.SetEnabled(false);
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), "804020");
}

TEST_F(Drawing, PlacesColours) {
    struct Look {
        Vec2 point;
        std::string color;
    };
    // The objects are built by a function, so that those of one case do not exist yet while
    // another is drawn.
    struct Case {
        const char* name;
        std::function<void()> build;
        std::vector<Look> looks;
    };
    const Rect middle{{0, 0}, {600, 600}};
    // The border is 20 texels wide and is drawn 20 units wide at scale 1, so red reaches from -300
    // to -280. Scale 5 makes it 100 units. Scale 0 takes the height as the measure: 600 units for
    // 60 texels is a factor of 10, so the border gets 200 units and ends at -100.
    const Vec4 border(20);
    // The functions refer to local variables and run in the loop below, while these still exist.
    // The points lie close to both sides of an edge where possible, so that a shift of a few
    // pixels is noticed.
    const std::vector<Case> cases = {
        {"exact colour",
         [&] { Add(*root, middle, "#17324A"); },
         {{{0, 0}, "17324A"}, {{290, -290}, "17324A"}, {{310, 0}, black}}},
        {"a stretched picture", [&] { Add(*root, middle, white, Framed({})); }, {{{-150, 0}, red}, {{0, 0}, green}}},
        {"slices keep their size",
         [&] { Add(*root, middle, white, Framed(border)); },
         {{{-290, 0}, red}, {{-250, 0}, green}, {{250, 250}, green}, {{290, 290}, red}}},
        {"slices of another scale",
         [&] { Add(*root, middle, white, Framed(border)).SetCornerScale(5); },
         {{{-210, 0}, red}, {{-190, 0}, green}}},
        {"slices that grow with the height",
         [&] { Add(*root, middle, white, Framed(border)).SetCornerScale(0); },
         {{{-110, 0}, red}, {{-90, 0}, green}}},
        {"tint", [&] { Add(*root, middle, "#808080", Framed({})); }, {{{0, 0}, "008000"}}},
        {"a filled area", [&] { Add(*root, middle).SetFill(.5f); }, {{{-10, 0}, white}, {{10, 0}, black}}},
        {"filled from the top",
         [&] {
             Image& image = Add(*root, middle);
             // A quarter of 600 units is 150, so the filled part reaches from 300 down to 150: 290
             // is white and 140 is black.
             image.SetFill(.25f);
             image.SetFillToward(Toward::Down);
         },
         {{{0, 290}, white}, {{0, 140}, black}}},
        {"a plain picture is cut",
         [&] { Add(*root, middle, white, Framed({})).SetFill(.5f); },
         {{{-250, 0}, red}, {{-20, 0}, green}, {{20, 0}, black}}},
        {"a sliced picture gets shorter",
         [&] { Add(*root, middle, white, Framed(border)).SetFill(.5f); },
         {{{-20, 0}, red}, {{-50, 0}, green}, {{20, 0}, black}}},
        {"a texture in tiles",
         [&] {
             Object& object = Object::Create("tiles", root);
             object.transform.SetSize(middle.size);
             RawImage& image = object.Add<RawImage>();
             image.SetTexture(Framed({})->texture);
             // Three repeats in 600 units make tiles of 200. The middle one spans -100 to 100 with
             // its green part around 0, and x = 100 falls on the red frame of the next tile.
             image.SetWindow({{0, 0}, {3, 3}});
         },
         {{{0, 0}, green}, {{100, 0}, red}, {{200, -200}, green}, {{280, 0}, red}}},
        {"switched off, its children stay",
         [&] {
             Image& outer = Add(*root, middle, red);
             Add(outer.object, {{0, 0}, {100, 100}}, green);
             // Switching off the image hides just this widget; the object stays active, and so its
             // child is still drawn.
             outer.SetEnabled(false);
         },
         {{{0, 0}, green}, {{100, 0}, black}}},
        {"an upright mask",
         [&] {
             Object& mask = Object::Create("mask", root);
             // The mask shows x from -200 to 200 and y from -100 to 100. The points on both sides
             // of these edges check the cut.
             mask.transform.SetSize({400, 200});
             mask.Add<Mask>();
             Add(mask, middle, red);
             // Ignores the mask, so blue is seen at y = 240, far above the mask's edge at 100.
             Add(mask, {{0, 0}, {100, 500}}, blue).isMaskable = false;
             Object& canvas = Object::Create("canvas", &mask);
             // A canvas with an order of its own is drawn separately, yet the mask above it in the
             // tree must still cut it at y = 100.
             canvas.Add<Canvas>().order = 1;
             Add(canvas, {{-150, 0}, {50, 500}}, green);
         },
         {{{190, 90}, red},
          {{210, 0}, black},
          {{190, 110}, black},
          {{0, 240}, blue},
          {{-150, 90}, green},
          {{-150, 110}, black}}},
        {"a turned mask in an upright one",
         [&] {
             Object& outer = Object::Create("outer", root);
             outer.transform.SetSize({600, 200});
             outer.Add<Mask>();
             Object& inner = Object::Create("inner", &outer);
             inner.transform.SetSize({400, 400});
             // Turned by 45 degrees, the square becomes a diamond that reaches 283 units from the
             // middle, half its diagonal. On its edge |x| + |y| is 283, so {250, 0} is inside and
             // {250, 80} is outside. The upright outer mask cuts it at y = 100.
             inner.transform.SetAngle(45);
             inner.Add<Mask>();
             Add(inner, {{0, 0}, {900, 900}}, red);
             // Lies under neither mask and is added after them, so it shows that their effect ends
             // with their children.
             Add(*root, {{0, 400}, {100, 100}}, green);
         },
         {{{0, 90}, red}, {{0, 110}, black}, {{250, 0}, red}, {{250, 80}, black}, {{0, 400}, green}}},
        {"a mask of an invisible picture",
         [&] {
             SpritePtr framed = Framed({});
             Pixels ring = framed->texture->Read(0, 0, 60, 60);
             // Makes the green middle fully transparent and leaves the red frame, which gives a
             // ring.
             for (size_t i = 0; i < ring.data.size(); i += 4)
                 if (ring.data[i + 1]) std::fill_n(&ring.data[i], 4, 0);
             framed->texture->Write(0, 0, ring);
             Image& mask = Add(*root, middle, white, framed);
             // The picture itself is no longer drawn, but its opaque texels still decide what the
             // mask lets through.
             mask.SetEnabled(false);
             mask.object.Add<Mask>().shape = true;
             Add(mask.object, middle, blue);
         },
         {{{-200, 0}, blue}, {{0, 0}, black}}},
        {"only outside the mask",
         [&] {
             Object& mask = Object::Create("mask", root);
             mask.transform.SetSize({200, 200});
             mask.Add<Mask>();
             // Turns the mask around: the middle is left out, and the picture is seen from 100
             // units on.
             Add(mask, middle, red).isOutsideMasks = true;
             // With no mask around it, there is nothing to stay out of, so the picture is drawn as
             // usual.
             Add(*root, {{0, 500}, {100, 100}}, green).isOutsideMasks = true;
         },
         {{{0, 0}, black}, {{150, 0}, red}, {{0, 500}, green}}},
        {"a group fades the canvas in it",
         [&] {
             Object& group = Object::Create("group", root);
             // A fifth of 255 is 51, or 33 in hex, for white on black. The canvas inside has its
             // own order and must fade nevertheless.
             group.Add<AlphaGroup>().alpha = .2f;
             Object& canvas = Object::Create("canvas", &group);
             canvas.Add<Canvas>().order = 3;
             Add(canvas, middle);
         },
         {{{0, 0}, "333333"}}},
        {"layers, orders, then the tree",
         [&] {
             // The three canvases are added in the order in which they should not be drawn. The
             // layer decides first, so red covers green despite order 0 against 9; within one
             // layer, green with 9 covers blue with 2.
             const auto addCanvas = [&](SortingLayer layer, int order, Rect place, const char* color) {
                 Object& object = Object::Create("canvas", root);
                 Canvas& canvas = object.Add<Canvas>();
                 canvas.layer = layer;
                 canvas.order = order;
                 Add(object, place, color);
             };
             addCanvas(SortingLayer::UITip, 0, {{-200, 0}, {200, 200}}, red);
             addCanvas(SortingLayer::UIWindow, 9, {{-200, 0}, {400, 200}}, green);
             addCanvas(SortingLayer::UIWindow, 2, {{0, 0}, {600, 200}}, blue);
             // Added last but drawn on the root canvas, so it lies below the three others and
             // shows where they do not reach.
             Add(*root, middle, white);
         },
         {{{-200, 0}, red}, {{-50, 0}, green}, {{100, 0}, blue}, {{0, 200}, white}}},
        {"turned about y it gets narrow, at scale zero it is gone",
         [&] {
             // The cosine of 60 degrees is .5, so the width shrinks from 600 to 300 and the edge
             // lies at 150, between the two points.
             Add(*root, middle, red).object.transform.SetAngles({0, 60, 0});
             Add(*root, middle, green).object.transform.SetScale(0);
         },
         {{{140, 290}, red}, {{160, 0}, black}}},
    };
    // After each case the root's children are destroyed at once, except the first, so that the
    // next case starts with an empty canvas.
    for (const Case& each : cases) {
        SCOPED_TRACE(each.name);
        each.build();
        DrawAgain();
        for (const Look& look : each.looks)
            EXPECT_EQ(ColorAt(look.point), look.color) << look.point.x << ' ' << look.point.y;
        while (root->ChildCount() > 1) root->Child(1).DestroyNow();
    }
}

struct Broken : Graphic {
    void BuildShape(Shape& shape) override {
        // Adds a rectangle before it fails, so the test also shows that a half-built shape is not
        // drawn.
        shape.AddRect(transform.Rect(), {}, {}, nullptr);
        throw std::runtime_error("no ink");
    }
};

TEST_F(Drawing, AFailingWidgetLeavesTheOthersIntact) {
    ConsoleRecord log;
    Object& object = Object::Create("pen", root);
    object.transform.SetSize({600, 600});
    object.Add<Broken>();
    Add(*root, {{200, 0}, {100, 100}}, red);
    // Two frames show that the failure is logged once and not again with each frame.
    for (int i = 0; i < 2; ++i) DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), black);
    EXPECT_EQ(ColorAt({200, 0}), red);
    EXPECT_EQ(log.Count("'pen' failed: no ink"), 1);
}

TEST_F(Drawing, TouchesOnlyWhatChanged) {
    Image& first = Add(*root, {{-200, 0}, {100, 100}}, red);
    Image& second = Add(*root, {{200, 0}, {100, 100}}, green);
    DrawAgain();
    // Nothing has changed since the last frame, so no widget may be rebuilt. Both images fit into
    // a single draw call.
    EXPECT_EQ(DrawAgain(), 0);
    EXPECT_EQ(Renderer::Instance().LastFrame().drawCalls, 1);

    first.transform.SetAnchoredPosition({-200, 300});
    EXPECT_EQ(DrawAgain(), 1);
    EXPECT_EQ(ColorAt({-200, 300}), red);
    // The old place must be drawn again too, or the image would be seen twice.
    EXPECT_EQ(ColorAt({-200, 0}), black);

    second.object.MoveToBack();
    // The anchored position {200, 0} now counts from the new parent at {-200, 300}, which puts the
    // green image at {0, 300}.
    second.object.SetParent(&first.object);
    first.SetColor(*Color::Parse(blue));
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 300}), green);
    EXPECT_EQ(ColorAt({-200, 300}), blue);

    // The green image is a child by now and has to vanish along with its parent.
    first.object.Destroy();
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 300}), black);

    const SpritePtr sprite = Framed({});
    Add(*root, {{0, 0}, {600, 600}}, white, sprite);
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), green);
    Pixels fresh{60, 60, 4, std::vector<uint8_t>(60 * 60 * 4, 255)};
    sprite->texture->Write(0, 0, fresh);
    EXPECT_EQ(DrawAgain(), 0);
    EXPECT_EQ(ColorAt({0, 0}), white) << "a change of the texture is drawn without rebuilding widgets";
}

TEST_F(Drawing, DrawsThePlacesThatChanged) {
    Object& list = Object::Create("list", root);
    list.transform.SetSize({700, 700});
    list.Add<Mask>();
    AlphaGroup& group = list.Add<AlphaGroup>();
    Image& below = Add(list, {{0, 0}, {900, 300}}, red);
    // Half transparent on purpose: if a place were drawn twice, or on top of its old picture, the
    // colour there would differ from a complete redraw.
    Image& above = Add(list, {{100, 100}, {200, 200}}, "#00FF0080");
    Object& turned = Object::Create("turned", root);
    turned.transform.SetSize({100, 100});
    turned.transform.SetAnchoredPosition({-300, -500});
    // The edges of a turned mask are not parallel to the pixels, so the changed area cannot simply
    // be cut to a rectangle for what lies in it.
    turned.transform.SetAngles({0, 0, 30});
    turned.Add<Mask>();
    Image& cut = Add(turned, {{0, 0}, {200, 200}}, "#FFFF0080");
    const SpritePtr sprite = Framed({});
    Add(*root, {{300, 700}, {100, 100}}, white, sprite);
    DrawAgain();
    // Each change builds on those before it, so their order matters: the red image is hidden,
    // shown again and then moved out of the list, and the cut image changes its parent before it
    // is destroyed.
    const std::function<void()> changes[] = {[&] { above.transform.SetAnchoredPosition({-200, -100}); },
                                             [&] { above.transform.SetAngles({0, 0, 30}); },
                                             [&] { above.transform.SetSize({50, 400}); },
                                             [&] { below.SetColor(*Color::Parse(blue)); },
                                             [&] { list.transform.SetSize({500, 250}); },
                                             [&] { group.alpha = .5f; },
                                             [&] { above.SetAlpha(0); },
                                             [&] { above.SetAlpha(.5f); },
                                             [&] { Add(list, {{-50, 0}, {100, 500}}, "#0000FF80"); },
                                             [&] { above.object.MoveToFront(); },
                                             [&] { above.object.MoveToBack(); },
                                             [&] { below.object.SetActive(false); },
                                             [&] { below.object.SetActive(true); },
                                             [&] { below.object.SetParent(root); },
                                             [&] { turned.transform.SetAngles({0, 0, 60}); },
                                             [&] { cut.object.SetParent(&list); },
                                             [&] { cut.object.Destroy(); },
                                             [&] { sprite->texture->Write(0, 0, {1, 1, 4, {0, 0, 255, 255}}); },
                                             [&] { AddText(*root, {{200, -600}, {300, 100}}, "Words"); }};
    for (const auto& change : changes) {
        change();
        DrawAgain();
        // These two values must be read before the comparison below, which draws a complete frame
        // and so replaces them. Something has to be drawn, but less than half of the picture.
        EXPECT_GT(Renderer::Instance().LastFrame().drawn, 0);
        EXPECT_LT(Renderer::Instance().LastFrame().drawn, .5f);
        EXPECT_LE(DifferenceFromRedraw(), roundingErrors) << "change " << &change - changes;
    }
    DrawAgain();
    // Without a change, nothing at all is drawn.
    EXPECT_EQ(Renderer::Instance().LastFrame().drawn, 0);
}

TEST_F(Drawing, APictureStaysSharpWhenItsNeighbourIsCut) {
    const SpritePtr sprite = Framed({});
    Pixels stripes{60, 60, 4, std::vector<uint8_t>(60 * 60 * 4, 255)};
    // Stripes 3 texels wide, running upright because a row of 60 holds a whole number of them.
    // They alternate between white and white without red, so the slightest blur changes the
    // colours.
    for (int i = 0; i < 60 * 60; ++i) stripes.data[i * 4] = i / 3 % 2 ? 255 : 0;
    sprite->texture->Write(0, 0, stripes);
    Object& list = Object::Create("list", root);
    list.transform.SetSize({1000, 1800});
    list.Add<Mask>();
    Add(list, {{0, 500}, {450, 450}}, white, sprite);  // a little smaller than the sprite
    Image& neighbour = Add(list, {{0, -500}, {450, 450}}, white, sprite);
    DrawAgain();
    const auto upperHalf = [] {
        Pixels picture = Renderer::Instance().Screenshot();
        // Rows are stored from the top, so the first half of the data is the upper half of the
        // picture.
        picture.data.resize(picture.data.size() / 2);
        return picture;
    };
    const Pixels before = upperHalf();
    // The neighbour now reaches from -575 down to -1025, while the mask ends at -900, so it is
    // cut. The upper image uses the same sprite and must not change by that.
    neighbour.transform.SetAnchoredPosition({0, -800});
    Renderer::Instance().ForgetPicture();
    DrawAgain();
    EXPECT_LE(FurthestApart(before, upperHalf()), roundingErrors);
}

TEST_F(Drawing, PlacesThatMeetAreDrawnOnceUnderSlantedMasks) {
    Window::Instance().Resize(400, 400);
    root->Get<CanvasScaler>()->Fit();
    Object& turned = Object::Create("turned", root);
    turned.transform.SetAngles({0, 0, 30});
    turned.Add<Mask>();
    // This image and the next overlap from -100 to 150 across and from 0 to 50 upwards, so their
    // changed places meet there.
    Image& below = Add(*root, {{-100, -150}, {500, 400}}, green);
    Image& above = Add(*root, {{150, 200}, {500, 400}}, green);
    // Covers both images half transparently. Where the changed places meet, a second drawing would
    // blend the red twice and differ from a complete redraw.
    Add(*root, {{0, 0}, {1000, 1000}}, "#FF000080");
    DrawAgain();
    for (Image* each : {&below, &above}) each->SetColor(*Color::Parse(blue));
    DrawAgain();
    EXPECT_LT(Renderer::Instance().LastFrame().drawn, .6f);
    EXPECT_LE(DifferenceFromRedraw(), roundingErrors);
}

TEST_F(Drawing, TinyStepsAreHeldBackUntilTheyAddUpOrEnd) {
    if (HasGraphicsCard()) GTEST_SKIP() << "with a graphics card, all movements are drawn";
    Transform& place = Add(*root, {{0, 0}, {200, 200}}).transform;
    for (int i = 0; i < 2; ++i) DrawAgain();
    // Moves the image by some units, 10 of which make a pixel, and returns how many widgets that
    // frame rebuilt.
    const auto move = [&](float units) {
        place.SetAnchoredPosition(place.AnchoredPosition() + Vec2(units, 0));
        return DrawAgain();
    };
    EXPECT_EQ(move(1), 0) << "a movement by a tenth of a pixel is not drawn yet";
    EXPECT_EQ(move(1), 0);
    // The third step brings the sum to .3 pixels, which is enough to be drawn. The count then
    // starts anew, and the fourth step is held back again.
    EXPECT_EQ(move(1), 1);
    EXPECT_EQ(move(1), 0);
    // This frame brings no further step, which ends the movement, so the remaining tenth of a
    // pixel is caught up now.
    EXPECT_EQ(DrawAgain(), 1) << "at the end of a movement, the exact position is drawn";
    EXPECT_EQ(DrawAgain(), 0);
}

TEST_F(Drawing, TheBackgroundIsReusedWhileThingsAboveItChange) {
    // Framed makes a new texture with each call, so these six large pictures share none.
    for (int i = 0; i < 6; ++i) Add(*root, {{0, 0}, {1000, 1800}}, white, Framed({}));
    Image& wheel = Add(*root, {{0, 0}, {800, 800}}, "#FF000080", Framed({}));
    Image& one = Add(*root, {{-100, 0}, {100, 100}}, white, Framed({}));
    Image& other = Add(*root, {{-50, 0}, {100, 100}}, blue, Framed({}));
    // Turns the wheel a little in each frame, swaps which small picture lies in front, and hides
    // one of them in frames 0, 3 and 6. The first two frames may take more draw calls; after that
    // 3 have to do, fewer than there are pictures in the background.
    for (int i = 0; i < 8; ++i) {
        wheel.transform.SetAngles({0, 0, 45.f - float(i)});
        (i % 2 ? one : other).object.MoveToFront();
        other.object.SetActive(i % 3 != 0);
        DrawAgain();
        if (i > 1) EXPECT_LE(Renderer::Instance().LastFrame().drawCalls, 3);
    }
    EXPECT_LE(DifferenceFromRedraw(), roundingErrors);
}

TEST(AreaTest, ReachesAllThatChangesInAStretchedPicture) {
    const Area whole{0, 0, 972, 1727}, window{0, 0, 1080, 1919};
    for (const Area& place : {Area{0, 0, 1, 1}, Area{333, 100, 334, 900}, Area{971, 1726, 972, 1727}}) {
        const Area found = place.Stretched(whole, window);
        // The found area must not be much too large either. For the single column 333 the limit is
        // about 5 columns: 3 times 1080 / 972, plus 2.
        EXPECT_LE(found.right - found.left, (place.right - place.left + 2) * 1080 / 972 + 2);
        for (int x = 0; x < window.right; ++x) {
            // The middle of a window pixel, carried back into the smaller picture. With linear
            // filtering it mixes the two columns around this place, so it depends on a changed
            // column from one texel before it up to its end. For column 333, these are the window
            // pixels 369 to 371.
            const float from = (float(x) + .5f) * float(whole.right) / float(window.right) - .5f;
            const bool isMixedOfIt = from > float(place.left - 1) && from < float(place.right);
            EXPECT_TRUE(!isMixedOfIt || (x >= found.left && x < found.right)) << x;
        }
    }
}

TEST_F(Drawing, HasItsProgramsBeforeTheyAreNeeded) {
    Add(*root, {{0, 0}, {100, 100}}, red);
    DrawAgain();
    // Each call prepares something until there is nothing left to do; the loop needs no body.
    while (Renderer::Instance().PrepareProgram()) {
    }
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), red) << "preparing shaders must not be visible";
    // Taken after the preparation. If a widget below needed a program not yet prepared, the number
    // would grow.
    const int programs = Renderer::Instance().LastFrame().programs;
    const auto add = [&](const char* shader, const SpritePtr& sprite) {
        Add(*root, {{200, 0}, {100, 100}}, white, sprite)
            .SetMaterial(*shader ? std::make_shared<Material>(Material{shader, {}, {}}) : nullptr);
    };
    for (const char* shader : {"", "hole", "liquid"}) add(shader, nullptr);
    for (const char* shader : {"", "grey", "mark-grey"}) add(shader, Framed({}));
    AddText(*root, {{-200, 0}, {300, 100}}, "Words");
    // Two more textures than fit into one draw call, so this also covers the change from one call
    // to the next.
    for (int i = 0; i < WidgetShaders::mostTextures + 2; ++i) add("", Framed({}));
    DrawAgain();
    EXPECT_EQ(Renderer::Instance().LastFrame().programs, programs);
}

TEST_F(Drawing, FitsEveryWindow) {
    Object& corner = Object::Create("corner", root);
    // Anchored to the upper right corner, so its place on the screen must be the full width and
    // height of the window.
    corner.transform.SetAnchor({1, 1});
    struct Case {
        int width, height;
        float match;
        Vec2 units;
    };
    // With match 0 the canvas stays 1080 wide and its height follows: 1200 pixels at 2 units each
    // give 2400. With match 1 the height stays 1920, and the width becomes 1920 * 16 / 9, about
    // 3413.
    for (const Case& each : {Case{540, 960, 0, {1080, 1920}}, Case{540, 1200, 0, {1080, 2400}},
                             Case{1600, 900, 1, {1920.f * 16 / 9, 1920}}}) {
        Window::Instance().Resize(each.width, each.height);
        root->Get<CanvasScaler>()->match = each.match;
        root->Get<CanvasScaler>()->Fit();
        EXPECT_NEAR(root->transform.Width(), each.units.x, .1f);
        EXPECT_NEAR(root->transform.Height(), each.units.y, .1f);
        const Vec2 screen = Canvas::ToScreen(corner);
        EXPECT_NEAR(screen.x, each.width, .1f);
        EXPECT_NEAR(screen.y, each.height, .1f);
        // Half of the upper right corner is the middle of the screen, which is the origin of the
        // canvas.
        const Vec2 back = Canvas::ToRect(*root, screen / 2.f);
        EXPECT_NEAR(glm::length(back), 0, .1f);
        const Camera* camera = Canvas::CameraOf(*root);
        // 150 canvas units make one unit of the world, so a canvas 1920 high has its upper edge at
        // 960 / 150 = 6.4.
        EXPECT_NEAR(camera->RayThrough(screen).origin.y * 150, each.units.y / 2, .1f);
    }
}

TEST_F(Drawing, CamerasLieBehindAndAboveTheInterface) {
    Add(*root, {{0, 0}, {600, 600}}, green);
    const auto addCamera = [](const char* name, float depth, int layer) -> Camera& {
        Camera& camera = Object::Create(name).Add<Camera>();
        camera.transform.SetPosition({0, 0, -10});
        camera.orthographic = false;
        camera.depth = depth;
        // The visible layers are bits, one for each layer, so this camera sees a single layer.
        camera.visibleLayers = 1u << layer;
        return camera;
    };
    addCamera("behind", -1, 1);
    addCamera("above", 1, 2);
    // The interface is drawn between the two other cameras, and clearing would wipe out the
    // picture of the one behind.
    Canvas::CameraOf(*root)->clears = false;
    Canvas::CameraOf(*root)->visibleLayers = 0;  // draws only the canvas that names it
    for (const int layer : {1, 2}) {
        Object& thing = Object::Create("thing");
        thing.SetLayerBelow(layer);
        // Layer 1 gives x = -2 and layer 2 gives x = 0. The picture is created after SetLayerBelow
        // was called and therefore gets its layer here.
        Add(thing, {{layer * 2.f - 4, 0}, {2, 2}}, layer == 1 ? red : blue).object.layer = layer;
    }
    DrawAgain();
    EXPECT_EQ(ColorAt({-250, 0}), green) << "the scene is drawn behind the interface";
    EXPECT_EQ(ColorAt({0, 0}), blue);
}

TEST_F(Drawing, PanelsStandInTheScene) {
    Object& eye = Object::Create("eye");
    eye.Add<Camera>().orthographic = false;
    eye.transform.SetPosition({-10, 0, 0});
    // Turned by 90 degrees about y, the eye looks along the x axis, at the panel 11 units away.
    eye.transform.SetAngles({0, 90, 0});
    Canvas::CameraOf(*root)->clears = true;
    Canvas::CameraOf(*root)->visibleLayers = 0;
    eye.Get<Camera>()->depth = 1;

    Object& panel = Object::Create("panel");
    panel.transform.SetPosition({1, 0, 0});
    panel.transform.SetAngles({0, 90, 0});
    panel.transform.SetSize({2, 2});
    panel.Add<Mask>();
    // The picture is 9 units wide and the panel 2, so the mask has something to cut at the sides.
    Add(panel, {{0, 0}, {9, 1}}, red);
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), red) << "the camera sees the panel from the front, although it is turned";
    EXPECT_EQ(ColorAt({400, 0}), black) << "the mask turns with its panel";

    panel.SetLayerBelow(3);
    // Leaves out layer 3 alone. On layer 4 the panel is seen again.
    eye.Get<Camera>()->visibleLayers = ~(1u << 3);
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), black);
    panel.SetLayerBelow(4);
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 0}), red);
}

TEST_F(Drawing, MaterialsChangeColours) {
    const auto material = std::make_shared<Material>(Material{"light", {}, {}});
    Add(*root, {{-200, 0}, {200, 200}}, "#404040").SetMaterial(material);
    Add(*root, {{200, 0}, {200, 200}}, red).SetMaterial(std::make_shared<Material>(Material{"mark-grey", {}, {}}));
    DrawAgain();
    // Red alone gives a grey of 76 out of 255, about .3, its usual share in brightness.
    EXPECT_EQ(ColorAt({200, 0}), "4C4C4C");
    EXPECT_EQ(ColorAt({-200, 0}), "808080");
    // The image shares this material, so a new value shows in the next frame without a rebuilt
    // widget. A factor of .5 turns 40 into 20, where the unset value gave 80.
    material->values["_Bright"] = Vec4(.5f);
    EXPECT_EQ(DrawAgain(), 0);
    EXPECT_EQ(ColorAt({-200, 0}), "202020");

    ConsoleRecord log;
    Add(*root, {{0, 400}, {200, 200}}, green).SetMaterial(std::make_shared<Material>(Material{"no such", {}, {}}));
    // Two frames show that the missing shader is reported once and not in each frame.
    DrawAgain();
    DrawAgain();
    EXPECT_EQ(ColorAt({0, 400}), green) << "without its shader, the image is drawn normally";
    EXPECT_EQ(log.Count("no such"), 1);
}

TEST_F(Drawing, ParticlesFlyAndEnd) {
    Object& object = Object::Create("sparks", root);
    Particles& sparks = object.Add<Particles>();
    // Puts the sparks above the green picture, although that one is added later.
    sparks.layer = SortingLayer::Top;
    // This pair and those below hold the same number twice, so a spark's path can be worked out:
    // straight up at 400 units a second, gone after 1 second.
    sparks.direction = {90, 90};
    sparks.speed = {400, 400};
    sparks.life = {1, 1};
    sparks.size = {100, 100};
    sparks.fade = {0, 0};
    sparks.startColor = *Color::Parse(red);
    Add(*root, {{0, 0}, {900, 1900}}, green);
    const auto run = [](float seconds) {
        World::Instance().Start();
        World::Instance().Step(seconds);
        DrawAgain();
    };
    sparks.Emit(1);
    run(.5f);
    EXPECT_EQ(ColorAt({0, 200}), red);
    EXPECT_EQ(ColorAt({0, 0}), green);
    // Applies to sparks emitted from now on; the one in flight stays red.
    sparks.startColor = *Color::Parse(blue);
    sparks.Emit(1);
    run(.25f);
    // The red spark is .75 seconds old and has flown 300 units, the blue one .25 seconds and 100
    // units.
    EXPECT_EQ(ColorAt({0, 300}), red);
    EXPECT_EQ(ColorAt({0, 100}), blue);
    run(1);
    EXPECT_TRUE(sparks.IsOver());
    EXPECT_EQ(ColorAt({0, 100}), green);
}

TEST_F(Drawing, PicturesCanBeSavedAndLoaded) {
    // The second pixel is half transparent. Its green of 64 must come back exactly, so saving may
    // not multiply the colours by alpha.
    Pixels pixels{2, 1, 4, {255, 0, 0, 255, 0, 64, 0, 128}};
    const TemporaryFolder folder;
    const std::string path = folder.path + "/two.png";
    ASSERT_TRUE(SavePng(pixels, path));
    const auto read = LoadPng(path);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->data, pixels.data);
    ConsoleRecord log;
    EXPECT_FALSE(LoadPng(path + ".none"));
    // The name of the absent file contains the path, so counting the path finds the message about
    // it.
    EXPECT_EQ(log.Count(path), 1);
}

}  // namespace
