/*
 * Checks the special gift basket at home: what it sells, when it comes and how long it stays. The
 * tests bring one up through BeginWithBasket, buy from it or let it run out, and compare coins,
 * stock and sold-out states before and after. Closing all screens but home comes before many
 * steps, because an open screen would hide the basket's button or hold the basket back. Reopening
 * the game, turning the clock and changing the time zone show that its state does not depend on
 * one sitting.
 */
#include "tests/watersort/visits.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/basket/special_gift_control.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/player/items/prop_data.h"

#include <cstdlib>
#include <ctime>

namespace watersort {
namespace {

class Basket : public Visits {
protected:
    /// Closes everything at home and looks for a basket, which only comes when nothing else waits.
    void LookForBasket() {
        CloseAllButHome();
        SpecialGiftUIControl::Instance().CheckActivity();
    }
    void BeginWithBasket() {
        Begin(29);  // other pop-ups at this level postpone the basket to the next one
        // Both indexes move on to 30 before the search, so the basket is looked for at the level
        // after the one the game began with.
        Levels().Data().curMaxLevelIndex = Levels().Data().curleveIndex = 30;
        LookForBasket();
    }
};

TEST_F(Basket, SellsOnceForCoinsAndGivesOnceForAVideo) {
    BeginWithBasket();
    ASSERT_TRUE(ComesUp("SpecialGiftUI/btnCoinGet"));
    // The control is looked up at each use, so no pointer to it is kept across Reopen.
    const auto basket = [] { return &SpecialGiftUIControl::Instance(); };
    const ComRewardData prop = basket()->PropsOf(SpecialGiftType::coinGift).front();
    const int price = basket()->GiftPrice(), before = PropStock(prop.RewardType)->curHaveNum;
    CloseAllButHome();
    // The coins are enough for two purchases, so only the sold-out state can stop the second and
    // third taps. With a price of 300, 600 are added and just 300 may go.
    Purse::AddCoin(2 * price);
    const int coins = Coins();
    Press("btnSpecialGift");
    Screen().Run(.5);
    for (int tap = 0; tap < 3; ++tap) Screen().Tap("SpecialGiftUI/btnCoinGet");
    EXPECT_EQ(Coins(), coins - price);
    EXPECT_EQ(PropStock(prop.RewardType)->curHaveNum, before + prop.RewardNum);
    // The purchase must outlast the restart and not be charged again.
    Reopen(minute);
    EXPECT_EQ(Coins(), coins - price);

    Clock::Set(Clock::WallTime() - 300'000);  // before the basket appeared
    CloseAllButHome();
    Press("btnSpecialGift");
    EXPECT_TRUE(Screen().IsShown("SpecialGiftUI/textSellOut1"));
    Press("SpecialGiftUI/btnAdGet");
    CloseAllButHome();  // the video goes on
    Press("HostVideo/btnCollect");
    EXPECT_TRUE(basket()->IsSellOut(SpecialGiftType::AdGift));
    Screen().Run(1.5);
    EXPECT_FALSE(Screen().IsShown("btnSpecialGift")) << "an empty basket must not be shown";
}

TEST_F(Basket, AVideoTappedWhileTheScreenOpensIsPaid) {
    BeginWithBasket();
    ASSERT_TRUE(ComesUp("SpecialGiftUI/btnAdGet"));
    CloseAllButHome();
    Screen().Run(.5);
    Screen().Tap("btnSpecialGift");
    // The tap is repeated until the button first accepts it, which is the earliest moment while
    // the screen opens.
    ASSERT_TRUE(Screen().RunUntil([this] { return Screen().Tap("SpecialGiftUI/btnAdGet"); }));
    Screen().Run(.5);
    // The early tap may or may not have started the video. Both are accepted, but the video that
    // is watched must be paid.
    if (!Screen().IsShown("HostVideo")) Press("SpecialGiftUI/btnAdGet");
    Press("HostVideo/btnCollect");
    EXPECT_TRUE(SpecialGiftUIControl::Instance().IsSellOut(SpecialGiftType::AdGift));
}

TEST_F(Basket, ABasketThatThePlayerHasOpenedIsNotAnnounced) {
    BeginWithBasket();
    CloseAllButHome();
    // An announcement is queued first, and opening the basket by hand must then remove it from the
    // following visits.
    HomePopUps::Instance().AddInPopUI({25, "SpecialGiftUI"});
    Press("btnSpecialGift");
    for (int visit = 0; visit < 3; ++visit) {
        CloseAllButHome();
        Visit();
        EXPECT_FALSE(Screen().IsShown("SpecialGiftUI/btnExit"));
    }
}

TEST_F(Basket, RepeatedLossesBringTheNextBasketSooner) {
    BeginWithBasket();
    ASSERT_TRUE(SpecialGiftUIControl::Instance().IsStart());
    Clock::Advance(day);
    WinLevel();
    EXPECT_FALSE(SpecialGiftUIControl::Instance().IsStart()) << "the next basket must come only twenty levels later";
    // Each round starts the current level again and loses it. The number of rounds comes from the
    // settings, so the test follows a change there.
    for (int setback = 0; setback < Setting().SpecialGiftReplayTime; ++setback) {
        CloseAllButHome();
        Levels().PlayLevel(Level());
        Levels().GameRelive();
        Visit();
    }
    LookForBasket();
    EXPECT_TRUE(SpecialGiftUIControl::Instance().IsStart());
}

TEST_F(Basket, AChangeOfTheTimeZoneCostsNoTime) {
    BeginWithBasket();
    ASSERT_TRUE(ComesUp("SpecialGiftUI/btnCoinGet"));
    Contest& race = *Contest::Current();
    race.UpdateRaceInfo();
    race.StartActivity();
    const int left = SpecialGiftUIControl::Instance().CurTimeCount();
    // The value is copied, because setting the variable later may overwrite the text that getenv
    // points to.
    const std::string home = std::getenv("TZ") ? std::getenv("TZ") : "";
    // Tokyo and Lima are 14 hours apart, so a countdown in local time would miss the half minute
    // allowed by far. The zone found at the start comes last, which restores it for later tests,
    // and the checks don't end the loop when they fail.
    for (const std::string& zone : {std::string("Asia/Tokyo"), std::string("America/Lima"), home}) {
        zone.empty() ? unsetenv("TZ") : setenv("TZ", zone.c_str(), 1);
        // The C library takes over the changed variable here.
        tzset();
        Screen().Run(1.5);
        EXPECT_NEAR(SpecialGiftUIControl::Instance().CurTimeCount(), left, minute / 2) << zone;
        for (const RaceJointData& racer : race.Racers()) EXPECT_EQ(racer.racePro, 0) << zone;
    }
}

}  // namespace
}  // namespace watersort
