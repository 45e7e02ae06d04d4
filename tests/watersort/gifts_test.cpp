/*
 * Follows one gift box from the level that earns it to the restart after it was taken, and
 * compares the coins around each tap on its button.
 */
#include "tests/watersort/visits.h"
#include "watersort/player/events/activity_level_factory.h"

namespace watersort {
namespace {

using Gifts = Visits;

TEST_F(Gifts, AGiftIsPaidOnceHoweverItIsOpened) {
    Begin(9);
    WinLevel();
    EXPECT_FALSE(Screen().IsShown("GiftGetUI")) << "the gift must come after level 10";
    WinLevel();
    ASSERT_TRUE(ComesUp("GiftGetUI/btnOpen"));
    Reopen();
    ASSERT_TRUE(ComesUp("GiftGetUI/btnOpen")) << "an unopened gift must come again after a restart";

    const int coins = Coins();
    Screen().Tap("GiftGetUI/btnOpen");
    const int paid = Coins() - coins;
    EXPECT_GT(paid, 0) << "the box must contain coins";
    // The first tap has already paid, so the difference to `coins` must not grow with the second.
    Screen().Tap("GiftGetUI/btnOpen");
    EXPECT_EQ(Coins() - coins, paid);
    Screen().Run(1.2);
    EXPECT_FALSE(Screen().IsShown("GiftGetUI/btnOpenAD")) << "the button must wait while the reward is shown";
    Screen().TapAt(.5, .5);
    Screen().Run(.1);
    EXPECT_TRUE(Screen().IsShown("GiftGetUI/btnOpenAD")) << "a tap must end the wait";
    Press("GiftGetUI/btnOpenAD");
    Press("HostVideo/btnCollect");
    EXPECT_EQ(DataManagerPool::Of<GiftLevelManager>().data.giftNum, 0);
    Press("GiftGetUI/btnGet");
    Reopen();
    EXPECT_FALSE(Screen().IsShown("GiftGetUI"));
    // The first gift came after level 10. Once it is taken, the next must end at level 20 and no
    // box may greet the player.
    EXPECT_EQ(ActivityLevelFactory::Instance().Event(ActivityLevelType::GiftLevel)->EndLevelIndex(), 20);
}

}  // namespace
}  // namespace watersort
