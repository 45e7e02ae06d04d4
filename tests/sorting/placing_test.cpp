/*
 * Checks the rules by which things find their place in a compartment, without opening the game.
 * Compartments are filled cell by cell, and then asked where a thing lands, which thing of a pile
 * can be taken, whether a row is closed, whether tidying makes room and what a finger touches.
 * Most cases of landing are rows of a table, so a new one needs no new code. A cell counts from
 * the corner with the lowest x, y and z, and a thing's place is its lowest corner.
 */
#include "engine/core/strings.h"
#include "engine/platform/files.h"
#include "sorting/base/placing/finger.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace sorting {

namespace {

using testing::Optional;

// The three numbers are the extent along x, y and z. The fourth one counts on a rail: the trowel
// with its 3 doesn't fit where hang is 2.
constexpr ThingSize pot{2, 2, 2}, book{2, 1, 3}, bulb{1, 1, 1}, tray{3, 1, 1}, spice{1, 2, 1}, trowel{1, 1, 1, 3};

/// A compartment with things in it, and the place where another thing lands.
struct Drop {
    // Printed if the case fails.
    const char* what;
    GridType type;
    Cell cells;
    int hang;
    std::vector<std::pair<ThingSize, Cell>> lying;
    ThingSize thing;
    // The cell under the finger, which need not be the corner of the thing.
    Cell aim;
    Cell swipeStart;
    // Empty if the thing must not find a place.
    std::optional<Cell> place;
};

// The tray is 3 wide; aimed at x 3 it lands at 2 and covers 2 to 4, so the finger is over its
// middle. Between pots at 0 and 4 only the cells 2 and 3 are free, so a pot aimed at 3 moves to 2.
const Drop drops[] = {
    {"a single swipe begins with the middle of the thing",
     GridType::Drawer,
     {6, 2, 6},
     1,
     {},
     tray,
     {3, 0, 2},
     Compartment::noSwipe,
     Cell{2, 0, 2}},
    {"whoever swipes to the right and back closes up to the left",
     GridType::Drawer,
     {6, 2, 6},
     1,
     {},
     {2, 1, 2},
     {3, 0, 2},
     {0, 0, 0},
     Cell{2, 0, 1}},
    {"at the wall it gives way",
     GridType::Drawer,
     {6, 2, 6},
     1,
     {},
     pot,
     {0, 0, 0},
     Compartment::noSwipe,
     Cell{0, 0, 0}},
    {"between two others it takes the gap that covers the finger",
     GridType::Drawer,
     {6, 2, 2},
     1,
     {{pot, {0, 0, 0}}, {pot, {4, 0, 0}}},
     pot,
     {3, 0, 1},
     Compartment::noSwipe,
     Cell{2, 0, 0}},
    {"what finds no gap finds no place",
     GridType::Drawer,
     {6, 2, 2},
     1,
     {{pot, {1, 0, 0}}},
     pot,
     {3, 0, 0},
     Compartment::noSwipe,
     Cell{3, 0, 0}},
    {"nothing floats", GridType::Drawer, {6, 3, 2}, 1, {{bulb, {0, 0, 0}}}, pot, {0, 1, 0}, Compartment::noSwipe, {}},
    {"it stands on others",
     GridType::Drawer,
     {6, 3, 2},
     1,
     {{pot, {0, 0, 0}}},
     {2, 1, 2},
     {1, 2, 1},
     Compartment::noSwipe,
     Cell{0, 2, 0}},
    {"aimed at the floor it doesn't climb a pile",
     GridType::Drawer,
     {2, 3, 1},
     1,
     {{spice, {0, 0, 0}}, {spice, {1, 0, 0}}},
     bulb,
     {0, 0, 0},
     Compartment::noSwipe,
     {}},
    {"aimed at the pile it does",
     GridType::Drawer,
     {2, 3, 1},
     1,
     {{spice, {0, 0, 0}}, {spice, {1, 0, 0}}},
     bulb,
     {0, 2, 0},
     Compartment::noSwipe,
     Cell{0, 2, 0}},
    {"a hook takes what is large as well",
     GridType::Tops,
     {6, 1, 1},
     3,
     {{pot, {1, 0, 0}}},
     {2, 1, 2, 2},
     {2, 0, 0},
     Compartment::noSwipe,
     Cell{2, 0, 0}},
    {"too long for the rail", GridType::Tops, {6, 1, 1}, 2, {}, trowel, {2, 0, 0}, Compartment::noSwipe, {}},
    {"full", GridType::Tops, {1, 1, 1}, 3, {{trowel, {0, 0, 0}}}, trowel, {0, 0, 0}, Compartment::noSwipe, {}},
};

Compartment Filled(GridType type, Cell cells, int hang, const std::vector<std::pair<ThingSize, Cell>>& lying) {
    Compartment compartment(type, cells, hang);
    // Ids count up from 0 in the order of the list. The kind is the number from Cells(), so things
    // of equal size are of the same kind.
    for (const auto& [size, at] : lying) compartment.Put({int(compartment.Things().size()), size.Cells(), size, at});
    return compartment;
}

}  // namespace

TEST(Placing, ThingsLandWhereTheFingerPoints) {
    for (const Drop& drop : drops) {
        const Compartment compartment = Filled(drop.type, drop.cells, drop.hang, drop.lying);
        EXPECT_EQ(compartment.PlaceFor(drop.aim, drop.thing, drop.swipeStart), drop.place) << drop.what;
    }
}

TEST(Placing, OfAPileTheUppermostIsTakenUnlessAnotherKindLiesOnIt) {
    Compartment drawer =
        Filled(GridType::Drawer, {6, 3, 6}, 1, {{book, {0, 0, 0}}, {book, {0, 1, 0}}, {book, {0, 2, 0}}});
    EXPECT_THAT(drawer.TopOfPile(0), Optional(2));
    drawer.Take(2);
    // The kind 99 differs from that of the books, so the bulb on book 1 blocks the pile beneath
    // it, but can itself be taken.
    drawer.Put({7, 99, bulb, {1, 2, 1}});
    EXPECT_EQ(drawer.TopOfPile(0), std::nullopt);
    EXPECT_THAT(drawer.TopOfPile(7), Optional(7));
}

TEST(Placing, ARowFromWallToWallIsClosed) {
    Compartment drawer = Filled(GridType::Drawer, {6, 2, 6}, 1, {{pot, {0, 0, 0}}, {pot, {4, 0, 0}}});
    EXPECT_FALSE(drawer.CompletesRow(0));
    // The pots cover x 0 to 1 and 4 to 5. The third one fills 2 and 3, has the same kind, and
    // closes the row of six.
    drawer.Put({5, pot.Cells(), pot, {2, 0, 0}});
    EXPECT_TRUE(drawer.CompletesRow(5));
}

TEST(Placing, TidyingPacksFromTheBackAndIsOfferedOnlyWhenItMakesRoom) {
    // The pot in the middle leaves a border one cell wide, too narrow for a second pot, although
    // 11 of the 16 cells of the floor are free.
    Compartment drawer = Filled(GridType::Drawer, {4, 2, 4}, 1, {{pot, {1, 0, 1}}, {bulb, {0, 0, 3}}});
    EXPECT_FALSE(drawer.FirstPlace(pot));
    EXPECT_TRUE(TidyingHelps(drawer, {pot}));
    EXPECT_TRUE(drawer.Tidy().empty());
    // At the back, z 2 to 3, the pot leaves a free area two cells wide next to it.
    EXPECT_EQ(drawer.Find(0)->at, (Cell{0, 0, 2}));
    EXPECT_TRUE(drawer.FirstPlace(pot));
    // There is room already, so tidying has nothing to offer.
    EXPECT_FALSE(TidyingHelps(drawer, {pot}));
}

TEST(Placing, AFingerTouchesVisibleThingsAndNothingFromBelow) {
    const Compartment drawer = Filled(GridType::Drawer, {4, 2, 4}, 1, {{pot, {1, 0, 1}}});
    // The pot fills x 1 to 3, y 0 to 2 and z 1 to 3, so middle is its centre. The eye is above it,
    // low is under the floor.
    const Vec3 eye{2, 6, -4}, low{2, -1, -4}, middle{2, 1, 2};
    const auto touched = Touch(drawer, {eye, middle - eye});
    ASSERT_TRUE(touched);
    EXPECT_EQ(touched->thing, 0);
    EXPECT_FALSE(Touch(drawer, {low, middle - low}));
    // A level ray straight at the pot must miss as well.
    EXPECT_FALSE(Touch(drawer, {{2, 1, -4}, {0, 0, 1}}));
}

}  // namespace sorting
