/*
 * Tests the geometry and the amounts behind the tubes without starting a game: how high water
 * stands in an upright or leaning glass, how a column gains and loses fractions of units, and how
 * rows of tubes are fitted into a room.
 */
#include "watersort/level/tubes/cup_layout.h"
#include "watersort/level/tubes/glass.h"
#include "watersort/level/tubes/water_column.h"

#include <gtest/gtest.h>

#include <cmath>

namespace watersort {
namespace {

TEST(Glass, EqualAmountsLookEqualInTheUprightTube) {
    const float unit = Glass::Capacity() / 4;
    // Equal steps of 122: each quarter of the capacity must raise the surface by the same height.
    const float lines[] = {136, 258, 380, 502};
    for (int i = 0; i < 4; ++i) EXPECT_NEAR(Glass::SurfaceOf(unit * float(i + 1), 0).height, lines[i], 1.2f) << i;
}

TEST(Glass, WaterStandsAtTheLipWhenItPours) {
    float last = 0;
    for (int units = 16; units > 0; --units) {
        const float area = Glass::Capacity() * float(units) / 16, lean = Glass::LeanToPour(area);
        EXPECT_GE(lean, last) << "an emptier tube must lean further";
        EXPECT_LT(lean, 87.1f);
        last = lean;
        if (lean > 86) continue;  // a last puddle runs out by itself
        // The dot product gives the height of the mouth's corner along the upward direction of the
        // leaning glass, which is how the surface is measured too.
        const float lip = glm::dot(Vec2(Glass::width, Glass::mouth), Glass::Up(lean));
        EXPECT_NEAR(Glass::SurfaceOf(area, lean).height, lip, 1.5f) << units;
    }
}

TEST(WaterColumn, LosesAndGainsPartsOfUnits) {
    WaterColumn water;
    // Units are listed from the bottom. Of 2, 5, 5, taking 1.25 leaves one unit of 2 and .75 of 5;
    // taking .75 more uncovers the 2.
    water.Sync({4, {{2}, {5}, {5}}});
    water.TakeFromTop(1.25f);
    EXPECT_NEAR(water.Amount(), 1.75f, 1e-4f);
    EXPECT_EQ(water.Top(), 5);
    water.TakeFromTop(.75f);
    EXPECT_EQ(water.Top(), 2);
    // Rounding errors in the sum of .2f must not leave a sliver as a fourth item.
    for (int i = 0; i < 10; ++i) water.Add(7, .2f);
    EXPECT_TRUE(water.Items().size() == 3 && water.Top() == 7) << "ten parts of .2 must make two whole units";
    water.TakeFromBottom(1);
    EXPECT_EQ(water.Items().front().colour, 7) << "after draining through the tap, the rest must sink";
}

TEST(CupLayout, KeepsTubesApartAndCorksFree) {
    const CupSizeVConfig skin{.horMinGap = 17,
                              .cupOffsetSp = {{{100, 60}}, {{100, 60}}, {{100, 60}}, {{100, 60}}, {{100, 63}}},
                              .sideSpace = 100};
    // Places are measured from the middle of the room, so x runs from -590 to 590 and y from -800
    // to 800.
    const Vec2 room(1180, 1600);
    for (const std::vector<int>& lines : {std::vector{1}, {2}, {4, 3}, {6, 6}, {7, 7}, {6, 5, 5}}) {
        const CupLayout layout = LayOutCups(room, lines, skin);
        const float width = cupSize.x * layout.scale, height = cupSize.y * layout.scale;
        EXPECT_LE(layout.scale, largestScale);
        for (size_t i = 0; i < layout.places.size(); ++i) {
            const CupLayout::Place& place = layout.places[i];
            EXPECT_LE(std::abs(place.middle.x) + width / 2, room.x / 2);
            EXPECT_LE(place.middle.y + height / 2 + corkHeight * layout.scale, room.y / 2 + 1);
            EXPECT_GE(place.middle.y - height / 2, -room.y / 2 - 1);
            for (size_t k = 0; k < i; ++k) {
                const Vec2 away = glm::abs(place.middle - layout.places[k].middle);
                // Two tubes may share a column only if the lower one's cork fits between them.
                EXPECT_TRUE(away.x >= width || away.y >= height + corkHeight * layout.scale - 1) << i << " and " << k;
            }
        }
    }
}

}  // namespace
}  // namespace watersort
