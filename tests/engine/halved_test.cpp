/*
 * Checks the halving of pictures with small grey ones whose means can be worked out by hand.
 */
#include "engine/render/halved.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

/// Grey texels.
Pixels Row(const std::vector<uint8_t>& greys, int height = 1) {
    // The number of greys must be a multiple of the height: 8 greys in 2 rows make a width of 4.
    Pixels pixels{int(greys.size()) / height, height, 4, {}};
    for (const uint8_t grey : greys) pixels.data.insert(pixels.data.end(), {grey, grey, grey, 255});
    return pixels;
}

TEST(Halved, EachTexelIsTheMeanOfThoseThatItCovers) {
    // The left block gives (0 + 10 + 20 + 30) / 4 = 15, the right one (200 + 100 + 200 + 100) / 4
    // = 150.
    const Pixels half = Halved(Row({0, 10, 200, 100,  //
                                    20, 30, 200, 100},
                                   2));
    EXPECT_EQ(half.width, 2);
    EXPECT_EQ(half.height, 1);
    EXPECT_EQ(half.data, Row({15, 150}).data);
}

TEST(Halved, AnOddPictureKeepsItsPlace) {
    // The greys rise by 10 per texel. The middles of the two halves lie 1.25 and 3.75 texels from
    // the left edge, where the rise has reached 7.5 and 32.5, rounded up to 8 and 33.
    EXPECT_EQ(Halved(Row({0, 10, 20, 30, 40})).data, Row({8, 33}).data);  // around the same middle
    // A side of one texel stays one texel instead of shrinking to nothing.
    EXPECT_EQ(Halved(Row({7})).data, Row({7}).data);
}

}  // namespace
