/*
 * Checks which size of a picture is loaded for the place it takes on the screen: the whole, half
 * of it, or nothing if it can't be seen. The texture gets a function that notes each request in
 * fetched instead of reading a file, and Show passes a rectangle with this texture to
 * LoadVisibleTextures.
 */
#include "engine/render/picture_detail.h"

#include "engine/render/shape.h"

#include <gtest/gtest.h>
#include <glm/gtc/matrix_transform.hpp>

using namespace engine;

namespace {

constexpr Vec2 largeScreen(1080, 1920);
constexpr int side = 100;

struct Case {
    const char* name;
    Rect place;  ///< of the whole picture, in pixels from the middle of the screen
    std::string fetched;
};
// GoogleTest finds this function by the type of its argument and uses it to print the parameter of
// a test.
void PrintTo(const Case& each, std::ostream* out) { *out << each.name; }

class PictureDetail : public testing::TestWithParam<Case> {
protected:
    /// Records which size is fetched.
    TexturePtr texture = std::make_shared<Texture>(side, side, [this](bool asHalf) {
        // The space after each word keeps requests apart, so the text tells their number and
        // order.
        fetched += asHalf ? "half " : "whole ";
        const int length = asHalf ? side / 2 : side;
        return Pixels{length, length, 4, std::vector<uint8_t>(size_t(length * length * 4))};
    });

    void Show(Rect place, Vec2 screen = largeScreen) const {
        Shape shape;
        shape.AddRect(place, {{0, 0}, {1, 1}}, {}, texture);
        // The matrix turns pixels from the middle into the range from -1 to 1: on a screen 1080
        // wide, 540 becomes 1, the right edge.
        LoadVisibleTextures(shape, glm::scale(Mat4(1), Vec3(2 / screen.x, 2 / screen.y, 1)), screen);
    }

    std::string fetched;
};

TEST_P(PictureDetail, MatchesTheSizeOnTheScreen) {
    Show(GetParam().place);
    EXPECT_EQ(fetched, GetParam().fetched);
}

// A place is a corner and a size. The one at 540 begins right at the edge and isn't seen, while
// the one at 500 still shows 40 pixels. In the stretched case half the texels suffice along the
// short side, and that decides.
INSTANTIATE_TEST_SUITE_P(Places, PictureDetail,
                         testing::Values(Case{"1:1", {{0, 0}, {100, 100}}, "whole "},
                                         Case{"small", {{0, 0}, {50, 50}}, "half "},
                                         Case{"stretched along one side", {{0, 0}, {300, 50}}, "half "},
                                         Case{"partly off the screen", {{500, 0}, {100, 100}}, "whole "},
                                         Case{"beside the screen", {{540, 0}, {100, 100}}, ""},
                                         Case{"below the screen", {{0, -1100}, {100, 100}}, ""},
                                         Case{"without size", {{0, 0}, {0, 0}}, ""}));

TEST_F(PictureDetail, GrowsAndIsFetchedOnce) {
    // 40 fetches the half, which also does for 50; 90 needs the whole, which then serves 40 and
    // 200 as well.
    for (const int size : {40, 50, 90, 40, 200}) Show({{0, 0}, Vec2(size)});
    EXPECT_EQ(fetched, "half whole ");
    EXPECT_EQ(texture->Width(), side) << "the texture reports its full size, whatever is loaded";
}

TEST_F(PictureDetail, SmallWindowsUseHalfTheSize) {
    // Here even a picture stretched to twice its size gets by with half its texels, because the
    // screen is only 540 by 960.
    Show({{0, 0}, {200, 200}}, largeScreen / 2.f);
    EXPECT_EQ(fetched, "half ");
}

}  // namespace
