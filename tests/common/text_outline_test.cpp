/*
 * Draws one tall red letter and measures its blue shadow on screenshots, so that the outline is
 * judged by what reaches the screen. The shadow is pushed 250 to the side, where letter and shadow
 * can be told apart by colour. After a change of a setting, the look lambda refreshes the outline,
 * runs frames and counts pixels, and each result is compared with an earlier one or with fixed
 * limits.
 */
#include "common/widgets/text_outline.h"
#include "engine/application/renderer.h"
#include "engine/debug/driver.h"
#include "engine/platform/window.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

namespace common {
namespace {

/// The shadow of a tall letter: its width, and how green it is at the top and at the foot.
struct Seen {
    int width = 0, top = 0, foot = 0;
};

TEST(TextOutline, AShadowHasAnOutlineAndColoursOfItsOwn) {
    Text2DOutline* outline = nullptr;
    Driver driver({.start =
                       [&] {
                           Object& letter = Object::Create("Letter", &Canvas::CreateRoot("Screen").object);
                           Text& text = letter.Add<Text>();
                           text.SetStyle({.size = 400, .color = {1, 0, 0, 1}});
                           text.SetWords("I");
                           outline = &letter.Add<Text2DOutline>();
                       },
                   .draws = true});
    driver.DrawPixels();
    outline->OutlineColor = {1, 0, 0, 1};
    outline->UseShadow = true;
    outline->ShadowOutlineOffset = {250, 0};
    const auto look = [&] {
        outline->Refresh();
        driver.RunFrames(3);
        const Pixels picture = Renderer::Instance().Screenshot();
        Seen seen;
        // Without any shadow pixel, first stays at the height and last at 0, so first > last
        // returns zeros before green is read outside its range.
        int first = picture.height, last = 0, columns = 0;
        std::vector<int> green(size_t(picture.height), -1);
        for (int y = 0; y < picture.height; ++y) {
            columns = 0;
            for (int x = 0; x < picture.width; ++x) {
                const uint8_t* pixel = &picture.data[(size_t(y) * picture.width + x) * 4];
                // Full blue without red is the shadow. The red letter and half-covered edge pixels
                // drop out, while green is left free for the gradient between turquoise and blue.
                if (pixel[2] < 250 || pixel[0] > 5) continue;
                ++columns;
                green[size_t(y)] = pixel[1];
            }
            if (columns == 0) continue;
            first = std::min(first, y);
            last = std::max(last, y);
            seen.width = std::max(seen.width, columns);
        }
        if (first > last) return seen;
        // Three rows inwards, the colour is that of the shadow's body and not of its outermost
        // rows.
        seen.top = green[size_t(first + 3)];
        seen.foot = green[size_t(last - 3)];
        return seen;
    };

    const Color blue{0, 0, 1, 1}, turquoise{0, 1, 1, 1};
    outline->ShadowOutlineColor = blue;
    const Seen thin = look();
    ASSERT_GT(thin.width, 0);
    EXPECT_EQ(thin.top, thin.foot);

    outline->ShadowOutlineWidth = 30;
    const float pixels = float(Window::Instance().Height()) / 1920;
    // The width is added on both sides. In a window 960 high, a unit is 960 / 1920 = .5 pixels,
    // which makes 2 * 30 * .5 = 30 pixels.
    EXPECT_NEAR(look().width - thin.width, 2 * 30 * pixels, 2);
    outline->ShadowOutlineOffset = {0, 0};
    EXPECT_GT(look().width, thin.width) << "a shadow outline without an offset widens the text";
    outline->ShadowOutlineOffset = {250, 0};

    outline->UseShadowGradient = true;
    outline->ShadowGradientTop = turquoise;
    outline->ShadowGradientBottom = blue;
    const Seen coloured = look();
    EXPECT_GT(coloured.top, 200);
    EXPECT_LT(coloured.foot, 55);

    Text& text = *outline->object.Get<Text>();
    outline->UseTextGradient = true;
    outline->Refresh();
    EXPECT_EQ(text.GetColor(), (Color{1, 0, 0, 1}))
        << "the text keeps its colour for when the gradient is switched off";

    text.SetStyle({.size = 400});
    driver.RunFrames(3);  // the new style has no outline that could be changed
}

}  // namespace
}  // namespace common
