/*
 * Plays levels of the sorting game through simulated taps, swipes and elapsed time, then checks
 * the closet's contents, the lesson step, the gold and the visible screens. A test builds a Shed
 * for a start level and usually opens the doors, then a compartment, chooses a basket, and taps or
 * swipes columns. Nothing a tap sets off is awaited by itself, so the tests let the driver run for
 * a while before they look at slower effects. Progress, lessons, config tables and scene cameras
 * are shared objects outside the Shed, and several tests change them before they load the level
 * again. Positions given to the driver are shares of the window, with y growing upwards, so screen
 * coordinates go through Shed::Share() first.
 */
#include "common/base/player_switches.h"
#include "common/console/test_functions.h"
#include "common/tables/table.h"
#include "engine/core/json.h"
#include "engine/core/random.h"
#include "engine/platform/temporary_folder.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "framework/files/file_manager.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "framework/tables/config_read.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/global_event_type.h"
#include "sorting/home/title/fly_ui.h"
#include "sorting/level/hud/main_ui.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/progress/level_path.h"
#include "tests/sorting/game.h"

#include <fmt/format.h>

namespace sorting {

namespace {

/// Swipes over the open compartment row by row, from the back to the front.
void SwipeOver(Shed& shed) {
    // A compartment must be open here, because curGridEntity is dereferenced unchecked. The
    // reference is used again for the next row, which is why the loop returns as soon as a swipe
    // has closed the compartment.
    const Compartment& content = Shed::Moves().curGridEntity->content;
    for (int z = content.cells.z - 1; z >= 0; --z) {
        // The swipe runs from the first column to the last: with six columns, from 0 to 5. With a
        // single column both points are equal and the drag becomes a press on the spot.
        const Vec2 row[] = {Shed::ColumnPlace(0, z), Shed::ColumnPlace(content.cells.x - 1, z)};
        shed.driver.DragAt(row, .35);
        // The check comes after the drag, so the back row is swiped even without a chosen basket,
        // as when things are taken out. Further rows follow only while a basket with something in
        // it is selected.
        if (!Shed::Moves().curGridEntity || !Shed::Moves().selectedBasket || Shed::Moves().selectedBasket->IsEmpty())
            return;
    }
}

// Describes the closet as one text per stored thing: the compartment's uid, the kind and the cell.
// The texts hold no pointers, so snapshots from two different Sheds can be compared. Things still
// in the baskets are left out.
std::vector<std::string> Places() {
    std::vector<std::string> places;
    for (const Ref<GridEntity>& grid : Shed::Board().closet.Grids())
        for (const Stored& thing : grid->content.Things())
            places.push_back(fmt::format("{} {}: {} {} {}", grid->uid, thing.kind, thing.at.x, thing.at.y, thing.at.z));
    // Sorting makes two snapshots equal even if the things were stored in a different order. Equal
    // lines are kept, so the size is still the number of things.
    std::ranges::sort(places);
    return places;
}

/// Swipes from side to side at the height of the lesson's hand.
void FollowHand(Shed& shed) {
    // The hand is looked up after a second, so that it has time to appear or move on after the
    // previous action.
    shed.driver.Run(1);
    const Object* hand = shed.driver.Find("imgFinger");
    // A failed ASSERT leaves this helper only; the calling test goes on and fails at its own
    // checks.
    ASSERT_TRUE(hand);
    // Only the height comes from the hand. Its x is ignored, as the hand may be anywhere along its
    // way; the swipe below runs from .12 to .88 of the width instead.
    const float height = Shed::Share(Canvas::ToScreen(*hand, Vec2(0))).y;
    const Vec2 row[] = {{.12f, height}, {.88f, height}};
    shed.driver.DragAt(row, .4);
}

// Plays the stored solution of the current level, tap by tap, up to a given number of taps. It
// opens the compartment and chooses the basket before each tap, so it doesn't depend on what was
// selected before.
void PlaySolution(Shed& shed, size_t most = SIZE_MAX) {
    // The solution is read once, before the loop, so a change of CurrentLevel when the level ends
    // can't swap the list halfway.
    const std::vector<SolutionTap> taps = ReadSolution(Progress().CurrentLevel);
    // The default for most is the largest size_t, so the length of the solution decides. The loop
    // also ends early when the level is over, since further taps would then hit the celebration.
    for (size_t i = 0; i < std::min(taps.size(), most) && !Shed::Levels().IsGameOver(); ++i) {
        shed.Open(shed.Grid(taps[i].grid));
        shed.Choose(shed.Basket(taps[i].group));
        shed.TapColumn(taps[i].x, taps[i].z);
    }
}

/// Closes the offers before a new level, which takes one tap.
void SkipOffers(Shed& shed) {
    shed.driver.Run(1);
    // Each offer is tapped only if it is shown, so this works with none, one or both of them.
    for (const char* button : {"TryoutUI/btnClose", "ShopUI/btnClose"})
        if (shed.driver.IsShown(button)) shed.driver.Tap(button);
    shed.driver.Run(.6);
}

}  // namespace

// Follows the first lesson through its two compartments and checks the step after each action. The
// steps are tied to the order of the actions, so moving a line here changes what the later checks
// see.
TEST(Course, TheFirstLessonLeadsThroughPuttingAway) {
    Shed shed(1);
    const auto step = [] { return GuideControl::Instance().Step(); };
    EXPECT_EQ(step(), GuideStep::ClickGuide);
    shed.OpenDoors();
    shed.driver.TapAt(.3, .08);  // baskets can't be selected yet
    EXPECT_FALSE(shed.Moves().selectedBasket);
    shed.Open(shed.Grid("1042_1"));
    // Measured anew at each call, because the position on the screen depends on the camera, which
    // the change below is meant to move.
    const auto middle = [&] { return shed.Grid("1042_1").OnScreen(Vec3(.5f)); };
    const Vec2 seen = middle();
    SceneObjFinder::Instance().covered = .01f;  // as if the window had changed its size
    shed.driver.RunFrames(2);
    // OnScreen() gives screen coordinates, not shares of the window, so the limit of 30 is in
    // those units.
    EXPECT_LT(glm::distance(middle(), seen), 30) << "when the window changes, the open compartment must stay in sight";
    shed.Choose(shed.Basket(22));
    // One tap puts away a single thing and leaves the basket filled, so the lesson has to ask for
    // a swipe next.
    shed.TapColumn(0, 0);
    EXPECT_EQ(step(), GuideStep::PutItemSlider) << "the lesson must continue while more things fit in";
    SwipeOver(shed);
    EXPECT_EQ(shed.Grid("1042_1").content.Things().size(), 6u);
    EXPECT_EQ(step(), GuideStep::CloseGride);
    shed.Open(shed.Grid("1001_1"));
    shed.Choose(shed.Basket(1));
    shed.TapColumn(0, 0);
    EXPECT_EQ(step(), GuideStep::PutItemSlider2);
    SwipeOver(shed);
    EXPECT_TRUE(shed.Board().score.IsFull());
    EXPECT_EQ(step(), GuideStep::NextLevel);
    EXPECT_FALSE(shed.Levels().IsGameOver());  // the player has to end the level

    ASSERT_TRUE(shed.driver.Tap("btnNextLevel"));
    EXPECT_EQ(ItemManager::Instance().GetGoldCount(), 20);  // paid before the result is shown
    // The level has already moved on before GoOn() leads past the result, so progress doesn't
    // depend on the player leaving that screen.
    EXPECT_EQ(Progress().CurrentLevel, 2);
    ASSERT_TRUE(shed.GoOn());
    EXPECT_EQ(step(), GuideStep::FirstLevelGuideFinish);
}

// Swipes at the height the hand shows instead of row by row. If the hand pointed at a poor row,
// things would be left over and the score would not be full.
TEST(Course, FollowingTheHandWastesNoRoom) {
    Shed shed(1);
    const auto follow = [&](const char* compartment, int basket) {
        shed.Open(shed.Grid(compartment));
        shed.Choose(shed.Basket(basket));
        // The hand is looked up again for each swipe, so it may move to another row. The limit of
        // three ends the loop if nothing fits any more; the score check then reports it.
        for (int swipes = 0; swipes < 3 && !shed.Basket(basket).IsEmpty(); ++swipes) FollowHand(shed);
    };
    shed.OpenDoors();
    follow("1042_1", 22);
    follow("1001_1", 1);
    EXPECT_TRUE(shed.Board().score.IsFull());
}

// The second round starts the level again in the middle of the lesson, at the step that the first
// round reached. The same actions must lead to that step once more.
TEST(Course, AnInterruptedLessonCanBeRepeated) {
    Shed shed(1);
    for (int time = 0; time < 2; ++time) {
        shed.Levels().StartLevel();
        shed.OpenDoors();
        shed.Open(shed.Grid("1042_1"));
        shed.Choose(shed.Basket(22));
        SwipeOver(shed);
        EXPECT_EQ(GuideControl::Instance().Step(), GuideStep::CloseGride);
    }
}

TEST(Course, TheSecondLessonTakesThingsOutAgain) {
    Shed shed(2);
    GridEntity& rail = shed.Grid("1042_1");
    EXPECT_EQ(rail.content.Things().size(), 3u);  // gloves hang there already
    shed.OpenDoors();
    shed.Open(rail);
    ASSERT_TRUE(shed.driver.Tap("btnRecall"));
    // The same swipes that put things away take them out here, because btnRecall was tapped
    // before. No basket has been chosen.
    SwipeOver(shed);
    EXPECT_TRUE(rail.content.IsEmpty());
    EXPECT_EQ(shed.Basket(19).Count(), 3);
    EXPECT_FALSE(GuideControl::Instance().IsGuiding());
    EXPECT_FALSE(shed.Moves().IsRecallState);  // nothing is left to take
    // The gloves are back in their basket, so the solution has to put them away along with
    // everything else. The level then ends without a button, unlike the first one.
    PlaySolution(shed);
    EXPECT_TRUE(shed.Levels().IsGameOver());
}

TEST(Course, ASwipeThatTakesOutTheLastThingPutsNothingBack) {
    Shed shed(3);
    shed.OpenDoors();
    const SolutionTap tap = ReadSolution(3).front();
    ItemGroupEntity& basket = shed.Basket(tap.group);
    shed.Open(shed.Grid(tap.grid));
    shed.Choose(basket);
    // Both rounds put one thing in and take it out again, so this count is valid as the starting
    // point for each of them.
    const int all = basket.Count();
    for (const float way : {.02f, .3f}) {  // a tap that isn't quite still, and a swipe
        shed.TapColumn(tap.x, tap.z);
        EXPECT_EQ(basket.Count(), all - 1);
        shed.driver.Run(.5);
        ASSERT_TRUE(shed.driver.Tap("btnRecall"));
        const Vec2 place = Shed::ColumnPlace(tap.x, tap.z);
        // The swipe goes towards the farther side, so it stays within the window: from .3 it leads
        // to .6, and from .7 to .4.
        const Vec2 swipe[] = {place, place + Vec2(place.x < .5f ? way : -way, 0)};
        shed.driver.DragAt(swipe);
        // The rest of the drag goes on after the thing is out, with the basket selected. If it
        // counted as putting away, the count would be all - 1 again.
        EXPECT_EQ(basket.Count(), all) << way;
        EXPECT_EQ(shed.Moves().selectedBasket, &basket);
        shed.driver.Run(.5);
    }
}

TEST(Course, EachTouchOverTheOpenCompartmentIsAnswered) {
    Shed shed(3);
    shed.OpenDoors();
    const SolutionTap tap = ReadSolution(3).front();
    ItemGroupEntity& basket = shed.Basket(tap.group);
    shed.Open(shed.Grid(tap.grid));
    shed.Choose(basket);
    Tracked owner;
    int sounds = 0, pointed = 0;
    // The listeners capture the counters by reference and are registered with the local owner, so
    // they belong to this test alone.
    MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayStart, {&owner, [&](const Args*) { ++sounds; }});
    shed.Moves().onWrongBasket.Add({&owner, [&] { ++pointed; }});
    // Starting at -1 makes sure of a first round. With 5 things and room for one, the counts go 5
    // to 4, then stay at 4, which ends the loop; that last tap placed nothing but must be heard
    // too.
    for (int before = -1; before != basket.Count();) {  // until nothing more fits there
        before = basket.Count();
        // Reset in each round, so that an earlier sound can't stand for a silent tap.
        sounds = 0;
        shed.TapColumn(tap.x, tap.z);
        shed.driver.Run(.3);
        EXPECT_GT(sounds, 0) << before << " are left";
    }
    // Swiping until the basket is empty is a precondition for the next check; five tries keep the
    // loop from running forever if something doesn't fit.
    for (int tries = 0; tries < 5 && !basket.IsEmpty(); ++tries) SwipeOver(shed);
    ASSERT_TRUE(basket.IsEmpty());
    // Earlier taps and swipes may have called onWrongBasket already; from here on exactly one call
    // is expected.
    pointed = 0;
    shed.TapColumn(tap.x, tap.z);
    EXPECT_EQ(pointed, 1) << "a tap with an empty basket must point at the other baskets";
    EXPECT_TRUE(Button::PressBack()) << "the back key must close the compartment";
    EXPECT_FALSE(shed.Moves().curGridEntity);
    shed.driver.Run(1);
    EXPECT_TRUE(Button::PressBack()) << "in a level, the back key must open the settings";
    EXPECT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("SettingUI"); }));
}

// For four seconds after the success, the key must report true and yet open nothing. Once the
// result with its button has been there for a second, the same key opens the settings again.
TEST(Course, TheBackKeyStaysInTheGameWhileAClosetIsDone) {
    Shed shed(3);
    shed.OpenDoors();
    shed.Levels().LevelSuccess();
    for (int second = 0; second < 4; ++second) {
        shed.driver.Run(1);
        EXPECT_TRUE(Button::PressBack()) << second;
        EXPECT_FALSE(shed.driver.IsShown("SettingUI")) << "the settings must not open over the finished closet";
    }
    ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("BtnNoGoldNext"); }));
    shed.driver.Run(1);
    EXPECT_TRUE(Button::PressBack());
    EXPECT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("SettingUI"); }));
}

TEST(Course, ScreensOpenedAtTheEndOfALevelDoNotCoverTheResult) {
    Shed shed(5);
    shed.OpenDoors();
    // The screens are opened directly, with no time in between, so all three are still on their
    // way when the level ends.
    for (const char* screen : {"RestartUI", "LevelUI", "HandBookUI"}) UIModule::Open(screen);
    shed.Levels().LevelSuccess();
    EXPECT_TRUE(shed.GoOn());
    EXPECT_EQ(Progress().CurrentLevel, 6);
}

TEST(Course, ATapShortensTheCelebration) {
    Shed shed(5);
    // The first round ends in GoOn(), so the second one plays the following level. The compartment
    // opened in both makes the celebration start from a close view.
    for (const bool taps : {true, false}) {
        shed.OpenDoors();
        shed.Open(*shed.Board().closet.Grids().front().Get());
        shed.Levels().LevelSuccess();
        shed.driver.Run(1.5);
        if (taps) shed.driver.TapAt(.5, .5);
        shed.driver.Run(2.5);
        // This is four seconds after the success. With the tap at 1.5 seconds the result must be
        // there by now, and without it not yet, so the pauses above must lie between the two
        // lengths.
        EXPECT_EQ(shed.driver.IsShown("SettleUI"), taps);
        EXPECT_TRUE(shed.GoOn());
    }
}

TEST(Course, TappingAnotherCompartmentPointsOutTheCloseButton) {
    Shed shed(31);
    shed.OpenDoors();
    GridEntity& shelf = shed.Grid("1026_1");
    shed.Open(shelf);
    const Object& back = *shed.driver.Find("btnCloseGrid");
    shed.driver.TapAt(.96, .4);  // the shelf beside it
    shed.driver.RunFrames(4);
    // A scale other than 1 shows that the button is being animated. It is read after four frames,
    // because a second later it has to be back at exactly 1.
    EXPECT_NE(back.transform.Scale().x, 1);
    // The tap beside the open compartment must not switch to the other one.
    EXPECT_EQ(shed.Moves().curGridEntity, &shelf);
    shed.driver.Run(1);
    EXPECT_EQ(back.transform.Scale().x, 1);
}

TEST(Course, AShelfOpensByATapCloseBelowTheBoardAboveIt) {
    Shed shed(31);
    shed.OpenDoors();
    // The height is chosen to hit just under the board. The check asks only whether something
    // opens, not which compartment it is.
    shed.driver.TapAt(.5, .6);
    EXPECT_TRUE(shed.Moves().curGridEntity);
}

TEST(Course, ADoubleClickOnTheCloseButtonStartsNoVideo) {
    Shed shed(12);
    shed.OpenDoors();
    shed.Open(shed.Grid(ReadSolution(12).front().grid));
    const Object& back = *shed.driver.Find("btnCloseGrid");
    // The place is kept from before the first click, because the button is gone afterwards and the
    // second click must land on the same spot.
    const Vec2 place = Shed::Share(Canvas::ToScreen(back, back.transform.Rect().Center()));
    for (int click = 0; click < 2; ++click) {
        shed.driver.TapAt(place.x, place.y);
        shed.driver.Run(.25);
    }
    // A video takes a moment to appear, so its absence proves something only after a pause.
    shed.driver.Run(1);
    EXPECT_FALSE(shed.driver.IsShown("HostVideo"));
    EXPECT_TRUE(shed.driver.IsShown("btnStorageAD")) << "the video button is now where the close button was";
}

TEST(Course, ADoubleClickCountsOnce) {
    Shed shed(12);
    shed.OpenDoors();
    const SolutionTap first = ReadSolution(12).front();
    GridEntity& grid = shed.Grid(first.grid);
    // Taps come .1 seconds apart, quick enough to count as one click. The second afterwards
    // separates this click from the next one and lets the camera arrive.
    const auto click = [&](int times, Vec2 place) {
        for (int i = 0; i < times; ++i) {
            shed.driver.TapAt(place.x, place.y);
            shed.driver.Run(.1);
        }
        shed.driver.Run(1);
    };
    ItemGroupEntity& basket = shed.Basket(first.group);
    // A point in the basket's own space, turned into a world position and then projected by the
    // scene's camera, since baskets aren't found by a button name.
    const Vec3 top = basket.transform.ToWorld({0, 1, -1.8f});
    click(3, Shed::Share(SceneObjFinder::Instance().camera->ToScreen(top)));
    EXPECT_EQ(shed.Moves().selectedBasket, &basket);
    // The basket is already chosen, so if the second tap counted, it would land in the compartment
    // that the first one opened and put something there.
    click(2, Shed::Share(grid.OnScreen({.5f, .5f, 0})));
    EXPECT_EQ(shed.Moves().curGridEntity, &grid);
    EXPECT_EQ(shed.Board().score.placed, 0)
        << "a double tap must not place a thing: a treasure could not be taken out again";
    // Something must have been put away before there is anything to take out, and btnRecall is
    // looked up only after that.
    shed.TapColumn(first.x, first.z);
    shed.driver.Run(1);
    const Object& takeOut = *shed.driver.Find("btnRecall");
    click(2, Shed::Share(Canvas::ToScreen(takeOut, takeOut.transform.Rect().Center())));
    EXPECT_TRUE(shed.Moves().IsRecallState);
}

TEST(Course, TwoQuickTapsInDifferentPlacesAreNoDoubleClick) {
    Shed shed(12);
    // The window is resized before any position is computed. At a width of 1600, the distance of
    // .03 between the taps comes to 48, while it would be much less in a narrow window.
    shed.driver.Resize(1600, 900);
    shed.OpenDoors();
    const SolutionTap first = ReadSolution(12).front();
    shed.Choose(shed.Basket(first.group));
    const Vec2 middle = Shed::Share(shed.Grid(first.grid).OnScreen({.5f, .5f, 0}));
    shed.driver.TapAt(middle.x, middle.y);
    shed.driver.Run(.2);
    // With the basket chosen beforehand, the first tap opens the compartment and this one puts a
    // thing in. It comes .2 seconds later, so only its distance tells it from a double click.
    shed.driver.TapAt(middle.x + .03, middle.y);
    EXPECT_EQ(shed.Board().score.placed, 1) << "a double tap must place only one thing, however wide the window is";
}

TEST(Course, NoCompartmentOpensWhileAVideoIsAboutToStart) {
    Shed shed(12);
    shed.OpenDoors();
    shed.driver.Run(1);
    const Vec2 place = Shed::Share(shed.Grid(ReadSolution(12).front().grid).OnScreen({.5f, .5f, 0}));
    ASSERT_TRUE(shed.driver.Tap("btnStorageAD"));
    // No time is run between the two taps, so this one falls into the gap between pressing the
    // button and the start of the video.
    shed.driver.TapAt(place.x, place.y);
    EXPECT_FALSE(shed.Moves().curGridEntity) << "no compartment may open while a video is about to start";
}

// The reverse of the previous case: the compartment is pressed first, and the video button while
// it fades. The tap must find the button, yet have no effect.
TEST(Course, ADisappearingToolCannotBePressed) {
    Shed shed(12);
    shed.OpenDoors();
    shed.driver.Run(1);
    const Vec2 place = Shed::Share(shed.Grid(ReadSolution(12).front().grid).OnScreen({.5f, .5f, 0}));
    shed.driver.TapAt(place.x, place.y);
    ASSERT_TRUE(shed.Moves().curGridEntity);
    ASSERT_TRUE(shed.driver.Tap("btnStorageAD")) << "the button must still be visible while it disappears";
    shed.driver.Run(1);
    EXPECT_FALSE(shed.driver.IsShown("HostVideo")) << "a disappearing button must not start a video";
    EXPECT_TRUE(shed.Moves().curGridEntity);
}

TEST(Course, TheClosetStaysInSightWhileTheCameraMovesBack) {
    Shed shed(12);
    shed.OpenDoors();
    const auto taps = ReadSolution(12);
    // Goes through the solution for the first tap whose compartment is of type Open. The
    // projection looks up the compartment's type, so the result is still a tap.
    const auto shelf = std::ranges::find(taps, GridType::Open,
                                         [&](const SolutionTap& tap) { return shed.Grid(tap.grid).content.type; });
    ASSERT_NE(shelf, taps.end());
    shed.Open(shed.Grid(shelf->grid));
    EXPECT_FALSE(shed.driver.IsShown("moulding")) << "the moulding must be hidden, because it would cover the shelf";
    shed.driver.Run(1);
    ASSERT_TRUE(shed.driver.Tap("btnCloseGrid"));
    EXPECT_TRUE(shed.driver.IsShown("moulding"));
    // Checked frame by frame, because the closet could leave the view briefly and still end up in
    // the right place.
    for (int frame = 0; frame < 45; ++frame) {
        shed.driver.RunFrames(1);
        const Vec2 middle = shed.Share(SceneObjFinder::Instance().putZoneCamera->ToScreen({0, 4, -3}));
        // The point may lie slightly beyond the right edge, up to 1.1, but not outside on the
        // other sides. ASSERT stops at the first bad frame instead of reporting all that follow.
        ASSERT_TRUE(middle.x > 0 && middle.x < 1.1f && middle.y > .25f && middle.y < 1) << frame << ": " << middle.y;
    }
}

TEST(Course, TheNextCompartmentCanBeOpenedWhileTheCameraMovesBack) {
    Shed shed(16);
    shed.OpenDoors();
    shed.Open(shed.Grid("1002_1"));
    ASSERT_TRUE(shed.driver.Tap("btnCloseGrid"));
    shed.driver.Run(.2);
    GridEntity& next = shed.Grid("1023_1");
    // Computed while the camera is still moving back, so the place is right for this moment only.
    const Vec2 place = Shed::Share(next.OnScreen({.5f, .8f, 0})), still[] = {place, place};
    // A drag between two equal points is a press held for .1 seconds. The camera moves meanwhile,
    // so another compartment may be under the finger when it is lifted.
    shed.driver.DragAt(still, .1);
    EXPECT_EQ(shed.Moves().curGridEntity, &next)
        << "the compartment that was pressed must open, although the camera moves";
}

TEST(Course, ATreasureLevelEndsOnlyAfterItsFirstCoinAndKeepsItsThings) {
    Shed shed(20);
    shed.OpenDoors();
    EXPECT_FALSE(shed.driver.IsShown("btnNextLevel"));
    // One tap of the solution is enough to make the button for the next level appear.
    PlaySolution(shed, 1);
    shed.driver.Run(.5);
    EXPECT_TRUE(shed.driver.IsShown("btnNextLevel"));
    const auto isOffered = [&] { return shed.driver.IsShown("btnRecall") || shed.driver.IsShown("btnReStart"); };
    EXPECT_FALSE(isOffered());
    // Runs a switch by its registered name. MainUI is then refreshed, because the buttons were
    // already laid out under the old setting.
    TestFunctions::Instance().Run("使用奖励关撤回按钮", "");
    UIModule::Refresh<MainUI>();
    shed.driver.Run(.5);
    EXPECT_TRUE(isOffered());
}

TEST(Course, TheCatStaysWhereItSleeps) {
    Shed shed(20);
    // Turned off so that this lock can't be what hides btnRecall below; the cat has to be the
    // reason.
    shed.Levels().isLockRewardButton = false;
    shed.OpenDoors();
    const auto isSlept = [](const Ref<GridEntity>& grid) { return !grid->content.IsEmpty(); };
    // Relies on this level starting with an occupied compartment. Without one, find_if would
    // return the end, which must not be dereferenced.
    GridEntity& shelf = *std::ranges::find_if(shed.Board().closet.Grids(), isSlept)->Get();
    // A copy of the cell, so it stays valid when another thing is added to the compartment.
    const Cell cat = shelf.content.Things().front().at;
    shed.Open(shelf);
    EXPECT_FALSE(shed.driver.IsShown("btnRecall")) << "the cat can't be taken out, so the button must be hidden";
    ItemGroupEntity& basket = *shed.Board().row.Baskets().front().Get();
    shed.Choose(basket);
    // FirstPlace() is dereferenced directly, so the shelf must have room for something of this
    // basket's size beside the cat.
    const Cell free = *shelf.content.FirstPlace(basket.size);
    shed.TapColumn(free.x, free.z);
    ASSERT_EQ(shelf.content.Things().size(), 2u);

    shed.driver.Run(.5);
    ASSERT_TRUE(shed.driver.Tap("btnRecall"));
    Tracked owner;
    int sounds = 0;
    // Added after the thing was placed and the button pressed, so only the sounds from the tap on
    // the cat are counted.
    MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayStart, {&owner, [&](const Args*) { ++sounds; }});
    shed.TapColumn(cat.x + 1, cat.z + 1);
    EXPECT_EQ(shelf.content.Things().size(), 2u);
    EXPECT_GT(sounds, 0) << "a sound must answer the tap";
}

TEST(Course, ATableCanAnimateHowThingsAreHungUp) {
    Shed shed(22);
    LevelData& progress = Progress();
    progress.firstLevelGuide = progress.secondLevelGuide = progress.thirdLevelGuide = true;
    // The rows are changed before SkipLevel() loads the same level again, so that the new level is
    // built with the animated model.
    for (ShopItemConfig& row : TableOf<ShopItemConfig>()) row.AniResPath = "Model/Thing/pot_1";
    shed.Levels().SkipLevel(22);
    shed.driver.RunFrames(2);
    shed.OpenDoors();
    GridEntity& rack = shed.Grid("1062_1");
    shed.Open(rack);
    shed.Choose(shed.Basket(27));
    shed.TapColumn(0, 0);
    ASSERT_EQ(rack.content.Things().size(), 1u);
    const Object& thing = rack.Find(rack.content.Things()[0].id)->object;
    // While the animation runs there are two children, the first of them hidden. Afterwards one is
    // left and it is visible, so the extra child is gone and the thing's own look is back.
    EXPECT_EQ(thing.ChildCount(), 2);
    EXPECT_FALSE(thing.Child(0).IsActive());
    shed.driver.Run(1.4);
    EXPECT_EQ(thing.ChildCount(), 1);
    EXPECT_TRUE(thing.Child(0).IsActive());
}

TEST(Course, OneLongLessonCanReplaceTheThreeShortOnes) {
    Shed shed(1);
    // The switches are set and the group is chosen before level 1 is loaded again; the lesson
    // already started by the Shed belongs to the old setting.
    for (ChannelProcedureConfig& row : TableOf<ChannelProcedureConfig>()) row.IsNewGuideStep = 0;
    ProcessControl::Instance().Choose(TestGroup::None);
    shed.Levels().SkipLevel(1);
    const auto step = [] { return GuideControl::Instance().Step(); };
    shed.OpenDoors();
    shed.Open(shed.Grid("1042_1"));
    shed.Choose(shed.Basket(22));
    SwipeOver(shed);
    shed.Open(shed.Grid("1001_1"));
    shed.Choose(shed.Basket(1));
    shed.TapColumn(0, 0);
    EXPECT_EQ(step(), GuideStep::Recall);
    // A tap on a column while the lesson waits for btnRecall must not throw it off; the button and
    // the following steps have to work as before.
    shed.TapColumn(5, 5);
    ASSERT_TRUE(shed.driver.Tap("btnRecall"));
    // Taking out has cleared the selection, which is why the basket must be chosen again before
    // anything can be put back.
    EXPECT_FALSE(shed.Moves().selectedBasket);
    FollowHand(shed);
    EXPECT_EQ(step(), GuideStep::ChooseBasket3) << "the lesson must continue with choosing a basket";
    shed.Choose(shed.Basket(1));
    EXPECT_EQ(step(), GuideStep::None);
    SwipeOver(shed);
    EXPECT_TRUE(shed.Levels().IsGameOver());  // without a button

    ASSERT_TRUE(shed.GoOn());
    shed.OpenDoors();
    EXPECT_EQ(step(), GuideStep::BacketSlider);
    // A swipe from right to left at the bottom of the window, where the baskets stand.
    const Vec2 bench[] = {{.7f, .03f}, {.3f, .03f}};
    shed.driver.DragAt(bench);
    EXPECT_EQ(step(), GuideStep::None);
    EXPECT_FALSE(GuideControl::HasLesson(4));
}

TEST(Course, TheThirdLessonBringsABoxAndTidies) {
    Shed shed(4);
    // The Shed starts right at level 4, so the earlier lessons have to be marked as done by hand.
    Progress().firstLevelGuide = Progress().secondLevelGuide = true;
    shed.OpenDoors();
    shed.driver.Run(.5);
    ASSERT_TRUE(shed.driver.Tap("btnStorage"));
    EXPECT_EQ(RecordOfLevel(4).StorageNum, 1);
    shed.driver.Run(.6);
    shed.Open(shed.Grid("1021_1"));
    shed.Choose(shed.Basket(1));
    shed.TapColumn(1, 2);
    const std::vector<std::string> places = Places();
    // Four things belong to the lesson itself and one was just put away; without the saved places
    // only the four remain, as checked below.
    EXPECT_EQ(places.size(), 5u);
    shed.Levels().StartLevel();
    EXPECT_EQ(Places(), places) << "in an unfinished lesson, the things must be where the player left them";
    // Removing the saved places is what makes StartLevel() fall back to the lesson's own
    // arrangement.
    Progress().itemPosDataDic.clear();
    shed.Levels().StartLevel();
    EXPECT_EQ(Places().size(), 4u) << "without saved places, the lesson must place its own things";
    shed.OpenDoors();
    GridEntity& drawer = shed.Grid("1002_1");
    shed.Open(drawer);
    shed.driver.Run(.4);
    const Cell before = drawer.content.Things()[0].at;
    ASSERT_TRUE(shed.driver.Tap("btnTidy"));
    EXPECT_NE(drawer.content.Things()[0].at, before);
    // There was no gold to begin with, so the box and the tidying in this lesson must be free.
    EXPECT_EQ(ItemManager::Instance().GetGoldCount(), 0);
    EXPECT_FALSE(GuideControl::Instance().IsGuiding());
}

TEST(Course, TheHandOfTheThirdLessonLeadsToWhatCanBeTidied) {
    Shed shed(4);
    LevelData& progress = Progress();
    progress.firstLevelGuide = progress.secondLevelGuide = true;
    RecordOfLevel(4).StorageNum = 1;
    progress.itemPosDataDic.clear();  // the player has taken everything out of the drawer
    // The outer key is the basket's uid, the inner one the compartment's, and the value lists the
    // cells. This saves a single thing in the box and none in the drawer.
    progress.itemPosDataDic[shed.Basket(1).uid].ItemPosDic[shed.Grid("1021_1").uid] = {{0, 0, 2}};
    // The saved state above takes effect only when the level is started again.
    shed.Levels().StartLevel();
    shed.OpenDoors();
    shed.driver.Run(1);
    const Object* hand = shed.driver.Find("imgFinger");
    ASSERT_TRUE(hand);
    const Vec2 place = Shed::Share(Canvas::ToScreen(*hand, Vec2(0)));
    shed.driver.TapAt(place.x, place.y);
    EXPECT_EQ(GuideControl::Instance().Step(), GuideStep::ClickTidy);
}

TEST(Course, AFullClosetEndsItsLesson) {
    Shed shed(4);
    Progress().firstLevelGuide = Progress().secondLevelGuide = true;
    shed.OpenDoors();
    shed.driver.Run(1);
    // The hand must be seen first; otherwise its absence after the success would prove nothing.
    EXPECT_TRUE(shed.driver.IsShown("imgFinger"));
    shed.Levels().LevelSuccess();
    shed.driver.Run(1);
    EXPECT_FALSE(shed.driver.IsShown("imgFinger"));
}

TEST(Course, BoxesOnTheTallestClosetStandBelowTheTitleBar) {
    Shed shed(149);
    shed.OpenDoors();
    for (const char* uid : {"1015_0", "1015_1"}) {
        // The box must be added before its uid can be looked up. The second one is added while the
        // first is open, so both situations are covered.
        ASSERT_TRUE(shed.Board().AddStorage());
        shed.driver.Run(1);
        // The point is the middle of the box's upper edge, and .9 is where the title bar is taken
        // to begin.
        EXPECT_LT(Shed::Share(shed.Grid(uid).OnScreen({.5f, 1, 0})).y, .9f);
        shed.Open(shed.Grid(uid));
    }
}

TEST(Course, ABannerIsBelowTheBenchWhileALevelIsPlayed) {
    const TemporaryFolder folder;
    // The file must exist before the Shed is built on this folder, so that the game starts with
    // ads.
    Files::Write(folder.path + "/platform.json", R"({"ads": true})");
    Shed shed(5, folder.path);
    const auto isThere = [&] {
        shed.driver.Run(1);
        return shed.driver.IsShown("HostBanner");
    };
    EXPECT_TRUE(isThere());
    shed.OpenDoors();
    const ItemGroupEntity& basket = *shed.Board().row.Baskets().front().Get();
    const Camera& camera = *SceneObjFinder::Instance().camera.Get();
    // The lowest 150 of a height of 1920, about .078 of the window, is kept for the banner. The
    // basket's lower front must lie above it.
    EXPECT_GT(Shed::Share(camera.ToScreen(basket.transform.ToWorld({0, 0, -2}))).y, 150.f / 1920);
    shed.driver.Tap("BtnHandBook");
    EXPECT_FALSE(isThere());
    shed.driver.Tap("HandBookUI/btnBack");
    EXPECT_TRUE(isThere());
    shed.Levels().LevelSuccess();
    EXPECT_FALSE(isThere());
}

TEST(Course, AnAdFollowsEveryCloset) {
    const TemporaryFolder folder;
    Files::Write(folder.path + "/platform.json", R"({"ads": true})");
    Shed shed(1, folder.path);
    const auto isThere = [&] { return shed.driver.IsShown("HostInterstitial/btnClose"); };
    // Asks for an ad directly, although no closet has been finished, and then allows a second for
    // it to appear.
    shed.Levels().ShowInsert();
    shed.driver.Run(1);
    EXPECT_FALSE(isThere()) << "there must be no ad before the first closet is finished";
    for (int level = 1; level < 3; ++level) {
        shed.Levels().LevelSuccess();
        EXPECT_TRUE(shed.driver.RunUntil(isThere)) << level;
        shed.driver.Run(1);
        // The ad must be closed before GoOn(), because it lies over the result.
        EXPECT_TRUE(shed.driver.Tap("HostInterstitial/btnClose"));
        EXPECT_TRUE(shed.GoOn());
    }
}

TEST(Course, AVideoOpensTheSpareDrawer) {
    Shed shed(29);
    Progress().firstLevelGuide = Progress().secondLevelGuide = Progress().thirdLevelGuide = true;
    shed.Levels().SkipLevel(29);
    shed.driver.RunFrames(2);
    GridEntity& spare = shed.Grid("1002_2");
    // Measured while the doors are still closed and used for all taps below, so the second tap on
    // the doors falls on the drawer behind them.
    const Vec2 place = Shed::Share(spare.OnScreen({.5f, .5f, 0}));
    for (int click = 0; click < 2; ++click) {
        shed.driver.TapAt(place.x, place.y);
        shed.driver.Run(.2);
    }
    shed.driver.Run(1);
    EXPECT_TRUE(shed.Moves().isOpenFridge);
    EXPECT_FALSE(shed.driver.IsShown("HostVideo")) << "a double tap on the doors must not open a video";
    const auto tapWith = [&](const std::string& videos) {
        // Sets how the platform reports its videos before the tap: with "1" a message says that
        // the ad isn't ready and the drawer stays locked, with "2" the video can be watched.
        MsgDispatcher::SendMessage(GlobalEventType::VideoButtonStatus, videos);
        shed.driver.TapAt(place.x, place.y);
    };
    tapWith("1");
    shed.driver.Run(1.5);
    EXPECT_EQ(shed.driver.TextOf("HostToast/texMessage"), "The ad is not ready");
    EXPECT_TRUE(spare.isLocked);
    tapWith("2");
    WatchVideo(shed.driver);
    EXPECT_FALSE(spare.isLocked);
    shed.Open(spare);
}

TEST(Course, ThingsStayInPlaceWhenTheGameIsKilled) {
    // The game plays in the first folder; the second receives a copy of its files at the chosen
    // moment.
    const TemporaryFolder folder, killed;
    std::vector<std::string> places;
    {
        // Level 0 leaves the choice to the player's files: an empty folder starts at level 1, and
        // the copied one below continues at 12.
        Shed shed(0, folder.path);
        for (int level = 1; level <= 12; ++level) {
            SCOPED_TRACE(level);
            ASSERT_EQ(Progress().CurrentLevel, level);
            Progress().firstLevelGuide = Progress().secondLevelGuide = Progress().thirdLevelGuide = true;
            // The flags were changed behind the lesson's back, so it has to check this level again
            // before the doors open.
            GuideControl::Instance().Check(level);
            shed.OpenDoors();
            if (level == 12) break;
            PlaySolution(shed);
            // Level 1 waits for the player to end it, while the others end by themselves with the
            // last thing.
            if (level == 1) shed.driver.Tap("btnNextLevel");
            EXPECT_LT(Progress().RewardProgress, 100) << "a full reward must be paid before it is celebrated";
            ASSERT_TRUE(shed.GoOn());
            SkipOffers(shed);
        }
        PlaySolution(shed, 20);
        places = Places();
        // Each of the 20 taps must have put away one thing; otherwise the comparison at the end
        // would cover less than intended.
        EXPECT_EQ(places.size(), 20u);
        // The game doesn't end properly: only what is already on the disk counts.
        CopyPlayerFiles(shed.driver, killed.path);
    }
    Shed again(0, killed.path);
    EXPECT_EQ(Progress().CurrentLevel, 12);
    EXPECT_EQ(Places(), places);
}

TEST(Course, ARestartedClosetStaysEmptyWhenTheGameIsKilled) {
    const TemporaryFolder killed;
    {
        Shed shed(5);
        shed.OpenDoors();
        PlaySolution(shed, 3);
        // Gives the game time to save the three things, so that an outdated file could bring them
        // back.
        shed.driver.Run(1);
        shed.Levels().ReStartLevel();
        // Copied with no time run after the restart, so the emptied closet must already be on the
        // disk when ReStartLevel() returns.
        CopyPlayerFiles(shed.driver, killed.path);
    }
    const Shed again(0, killed.path);
    EXPECT_EQ(Places(), std::vector<std::string>());
}

TEST(Course, ClosetsDownloadedDuringTheGameApplyFromTheNextLevel) {
    // Stands in for downloaded resources: whatever name is asked for, it returns the current text,
    // so one object can play several downloads.
    struct Arrived : ResourcesInfo {
        Arrived() : ResourcesInfo("later") {}
        std::optional<std::string> LoadText(std::string_view) const override { return text; }
        std::string text;
    } arrived;
    Shed shed(5);
    Json closets = *ParseJson(*ConfigRead::Instance().configRes->LoadText("ClosetBConfig"));
    for (Json& row : closets["Datas"]) row["RewardGold"] = 777;
    // A valid table that holds the first closet alone and so lacks level 6.
    const Json one = {{"Datas", {closets["Datas"][0]}}};
    // The order matters. The complete table comes first and brings the 777; the short, damaged and
    // empty ones after it must not take that closet away again.
    for (const std::string& text :
         {closets.dump(), one.dump(), std::string("damaged"), std::string(R"({"Datas":[]})")}) {
        arrived.text = text;
        LevelConfigLoadFinish(arrived);
        EXPECT_NE(Shed::Board().score.fullGold, 777) << "the current level must keep its closet";
        EXPECT_EQ(ClosetOf(6)->RewardGold, 777);
    }
    // Loading the next level is the moment when the new closet may take effect on the board.
    shed.Levels().SkipLevel(6);
    EXPECT_EQ(Shed::Board().score.fullGold, 777);
}

TEST(Screens, AnyLevelCanBeChosenEvenDuringTheFirstLesson) {
    Shed shed(1);
    EXPECT_TRUE(shed.driver.Tap("btnLevel"));
    shed.driver.Run(.7);
    shed.driver.TapAt(.5, .58);  // a level in the third row, not reached yet
    shed.driver.Run(1);
    EXPECT_EQ(Progress().CurrentLevel, 13);
    EXPECT_FALSE(shed.driver.IsShown("LevelUI"));
    shed.OpenDoors();

    const SolutionTap first = ReadSolution(13).front();
    shed.Open(Shed::Grid(first.grid));
    shed.Choose(Shed::Basket(first.group));
    shed.TapColumn(first.x, first.z);
    shed.driver.Run(.6);
    EXPECT_TRUE(shed.driver.IsShown("btnRecall")) << "the button must also be there if the lessons were skipped";
}

TEST(Screens, ClosingOneByADoubleClickTouchesNothingBelow) {
    Shed shed(16);
    shed.OpenDoors();
    // Each pair names a button that opens a screen and the one that closes it.
    for (const auto& [opens, closes] : {std::pair("btnLevel", "btnBack"), std::pair("btnReStart", "btn_Resume")}) {
        ASSERT_TRUE(shed.driver.Tap(opens));
        shed.driver.Run(.7);
        const Object& button = *shed.driver.Find(closes);
        const Vec2 place = Shed::Share(Canvas::ToScreen(button, button.transform.Rect().Center()));
        shed.driver.TapAt(place.x, place.y);
        shed.driver.Run(.1);
        // The screen must be gone after .1 seconds; only then does the second tap reach what lies
        // below it.
        EXPECT_FALSE(shed.driver.IsShown(closes));
        shed.driver.TapAt(place.x, place.y);
        shed.driver.Run(.7);
        EXPECT_FALSE(shed.driver.IsShown("SettingUI"))
            << "the second tap of a double tap must not reach the settings button below";
        EXPECT_FALSE(shed.Moves().curGridEntity);
    }
}

TEST(Screens, ASwitchTurnsWithEachTapHoweverQuick) {
    Shed shed(16);
    ASSERT_TRUE(shed.driver.Tap("btnSetting"));
    shed.driver.Run(1);
    const Object& on = *shed.driver.Find("btnVoiceOn");
    const Vec2 place = Shed::Share(Canvas::ToScreen(on, on.transform.Rect().Center()));
    // The sound starts switched on. All three taps hit the same place .1 seconds apart, so they
    // would fail if quick taps were merged here as they are in the closet.
    for (const bool isOn : {false, true, false}) {
        shed.driver.TapAt(place.x, place.y);
        EXPECT_EQ(SoundSwitch::IsOn(), isOn) << "both halves of the switch must work";
        shed.driver.Run(.1);
    }
}

TEST(Screens, TheClosetIsOnTopUntilAWholeScreenCoversIt) {
    Shed shed(5);
    const struct {
        const char* screen;
        bool isWhole;
    } cases[] = {{"SettingUI", false}, {"LevelUI", true}, {"HandBookUI", true}, {"ShopUI", true}};
    for (const auto& [screen, isWhole] : cases) {
        EXPECT_TRUE(MainUI::IsTop()) << screen;
        UIModule::Open(screen);
        // Asked right after opening, before a frame has run, so the answer must not depend on the
        // screen's animation.
        EXPECT_EQ(MainUI::IsTop(), !isWhole) << screen;
        shed.driver.Run(1);
        UIModule::CloseForName(screen);
    }
}

// Without an argument the message hides what belongs to the level, and with true it shows it
// again. The settings button must stay in both cases.
TEST(Screens, TheTitleBarCanHideTheLevel) {
    Shed shed(5);
    for (const bool hasLevel : {false, true}) {
        if (hasLevel)
            MsgDispatcher::SendMessage(GlobalEventType::SetTitle, true);
        else
            MsgDispatcher::SendMessage(GlobalEventType::SetTitle);
        for (const char* ofTheLevel : {"textLevel", "btnLevel", "BtnHandBook"})
            EXPECT_EQ(shed.driver.IsShown(ofTheLevel), hasLevel) << ofTheLevel;
        EXPECT_TRUE(shed.driver.IsShown("btnSetting"));
    }
}

TEST(Screens, SeveralFlightsOfCoinsCanRunAtOnce) {
    Shed shed(5);
    int arrived = 0;
    // Both flights start without any time in between, so the second must not replace the first or
    // lose its callback.
    for (int flight = 0; flight < 2; ++flight)
        UIModule::GetUI<FlyUI>()->FlyCoins(*shed.driver.Find("btnLevel"), *shed.driver.Find("imgGold"),
                                           Delegate<void()>(shed.driver.Find("imgGold"), [&arrived] { ++arrived; }));
    shed.driver.Run(1);
    EXPECT_EQ(arrived, 2);
}

/// Some of these screens belong to modes that no level uses yet.
TEST(Screens, EachOpensAndLeadsOn) {
    const struct {
        const char *screen, *leadsOn;
        int with;
    } cases[] = {{"TimeChallengeUI", "TimeChallengeUI/btnClose", 50},
                 {"ReviveUI", "btnLose", 0},
                 {"PreInsertUI", "PostInsertUI/btnContinue", 2}};
    Shed shed(5);
    const int gold = ItemManager::Instance().GetGoldCount();
    for (const auto& [screen, leadsOn, with] : cases) {
        SCOPED_TRACE(screen);
        UIModule::Open(screen, Args(with));
        EXPECT_TRUE(shed.driver.RunUntil([&, screen = screen] { return shed.driver.IsShown(screen); }));
        // While waiting, this closes an ad that stands between the two screens. The names are
        // captured by initialisers because not every compiler lets a lambda capture structured
        // bindings directly.
        EXPECT_TRUE(shed.driver.RunUntil([&, button = leadsOn] {
            if (shed.driver.IsShown("HostInterstitial/btnClose")) shed.driver.Tap("HostInterstitial/btnClose");
            return shed.driver.IsShown(button);
        }));
        shed.driver.Run(.6);
        EXPECT_TRUE(shed.driver.Tap(leadsOn));
        shed.driver.Run(1);
        EXPECT_FALSE(shed.driver.IsShown(leadsOn));
    }
    // Of the three cases together, the reward must have been paid exactly once, with no other gain
    // or loss.
    EXPECT_EQ(ItemManager::Instance().GetGoldCount(), gold + Setting().InterstReward);
    shed.OpenDoors();
}

/// Taps and swipes anywhere, for ten minutes.
TEST(Course, ARestlessPlayerLosesNothing) {
    Shed shed(0);
    Progress().firstLevelGuide = Progress().secondLevelGuide = Progress().thirdLevelGuide = true;
    shed.Levels().SkipLevel(5);
    // The fixed seed gives the same sequence of choices in each run, so a failure can be repeated.
    Random chance(7);
    const auto anywhere = [&] { return Vec2(chance.Float(.02f, .98f), chance.Float(.02f, .98f)); };
    const double end = Frame::Current().realTime + 600;
    while (Frame::Current().realTime < end) {
        if (shed.driver.IsShown("SettingUI/btnClose")) shed.driver.Tap("SettingUI/btnClose");  // stays in this game
        const Vec2 way[] = {anywhere(), anywhere(), anywhere()};
        chance.Int(0, 2) == 0 ? shed.driver.DragAt(way, chance.Float(.05f, .6f))
                              : shed.driver.TapAt(way[0].x, way[0].y);
        shed.driver.RunFrames(chance.Int(0, 30));
        // There may be no board for a moment, for example between levels, and then there is
        // nothing to count.
        if (!shed.Moves().Board()) continue;
        // Each thing is somewhere, and in one place only.
        size_t things = 0;
        for (const Ref<GridEntity>& grid : shed.Board().closet.Grids()) {
            // The objects in the scene and the cells in the content are kept separately; a
            // difference means that one was changed without the other.
            EXPECT_EQ(grid->Things().size(), grid->content.Things().size());
            things += grid->Things().size();
        }
        for (const Ref<ItemGroupEntity>& basket : shed.Board().row.Baskets()) things += size_t(basket->Count());
        // Computed again in each round from the level on the board, because random taps may finish
        // a closet and lead to another one.
        size_t planned = 0;
        for (const ClosetPlan::Basket& basket : ClosetPlan::Read(*ClosetOf(shed.Board().Level())).baskets)
            planned += size_t(basket.count);
        // A lost thing makes the sum too small and a doubled one too large: with 30 planned, 30 or
        // 31 are allowed.
        ASSERT_GE(things, planned);
        ASSERT_LE(things, planned + 1);  // plus the cat
    }
    // Exceptions that end up in the log don't fail a test by themselves, so they are counted here.
    EXPECT_EQ(shed.driver.log.Count("", Severity::Exception), 0);
}

}  // namespace sorting
