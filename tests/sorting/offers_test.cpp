/*
 * Checks how looks reach the player, on trial, for sale or as a gift, and how coins come in and go
 * out, partly by touches and partly by direct calls to the controls. Each test opens a game of its
 * own with Shed first, because the helpers and the singletons work on the game that is running.
 * Several checks depend on the order of calls: asking for the next offer also uses it up, so a
 * second question at once gets a different answer. Feature switches are changed in the loaded
 * tables, after the game has opened and before the step that depends on them.
 */
#include "common/tables/table.h"
#include "engine/platform/temporary_folder.h"
#include "engine/ui/alpha_group.h"
#include "framework/screens/ui_module.h"
#include "sorting/base/screens/my_outline.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/home/shop/shop_ui.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/skins/shown_look.h"
#include "sorting/player/skins/skin_control.h"
#include "tests/sorting/game.h"

#include <climits>

namespace sorting {

namespace {

using Kind = ShopOffer::Kind;
using Offer = SkinControl::Offer;

// Keeps the order of the offers, so a comparison with the result also checks which row of the shop
// holds which kind.
std::vector<Kind> KindsOffered() {
    std::vector<Kind> kinds;
    for (const ShopOffer& offer : SkinControl::Instance().ShopOffers()) kinds.push_back(offer.kind);
    return kinds;
}

// Writes the value into all rows, so it holds whichever row is in use, and then lets
// ProcessControl choose again.
void Switch(int ChannelProcedureConfig::* feature, int value) {
    for (ChannelProcedureConfig& row : TableOf<ChannelProcedureConfig>()) row.*feature = value;
    ProcessControl::Instance().Choose(TestGroup::None);
}

/// Ends the level after putting away one thing.
void FinishCloset(Shed& shed) {
    shed.OpenDoors();
    // One tap of the solution is enough to have something in the closet; the other things stay in
    // their baskets.
    const SolutionTap first = ReadSolution(Progress().CurrentLevel).front();
    shed.Open(shed.Grid(first.grid));
    shed.Choose(shed.Basket(first.group));
    shed.TapColumn(first.x, first.z);
    // Ends the level by a call, as the closet is far from full.
    shed.Levels().LevelSuccess();
    EXPECT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("btnCommonGold"); }));
    // Tests that look at the result start one second after the button is found, which matters
    // where the button fades in.
    shed.driver.Run(1);
}

}  // namespace

// Follows looks from the trial to the shop. Each expected answer depends on the calls before it,
// so the steps can't be reordered.
TEST(Offers, LooksAreTriedOnAndThenForSale) {
    Shed shed(12);
    SkinControl& skins = SkinControl::Instance();
    EXPECT_EQ(skins.CheckTryoutAndShopSkin(), Offer::Tryout);
    // A copy, to be compared with the list after the jump to level 5 and back.
    const std::vector<int> tried = skins.TryoutSkinList();
    EXPECT_EQ(tried.size(), 2u);
    EXPECT_EQ(skins.CheckTryoutAndShopSkin(), Offer::None);  // once before each level
    shed.Levels().SkipLevel(5);
    shed.Levels().ReStartLevel();
    EXPECT_EQ(skins.TryoutSkinList(), tried) << "looks on trial must be kept for their level";
    shed.Levels().SkipLevel(12);
    shed.Levels().ReStartLevel();
    // The condition itself taps, so it is tried again until the window of the trial is there and
    // its button takes the touch.
    ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.Tap("TryoutUI/btnClose"); }))
        << "looks must be offered on trial again, perhaps other ones";
    // Once the trial is switched off, the next question leads to the shop, and the first bargain
    // is the first look that was on trial.
    skins.SwitchTryoutState(false);
    EXPECT_EQ(skins.CheckTryoutAndShopSkin(), Offer::Shop);
    EXPECT_EQ(KindsOffered(), (std::vector{Kind::Bargain, Kind::Bargain, Kind::Surprise}));
    EXPECT_EQ(skins.ShopOffers()[0].skin, skins.TryoutSkinList()[0]);
    EXPECT_EQ(skins.CheckTryoutAndShopSkin(), Offer::None);
}

TEST(Offers, AfterAJumpAheadALookIsTriedOnAndThenForSale) {
    Shed shed(1);
    shed.Levels().SkipLevel(13);
    shed.Levels().ReStartLevel();
    const std::vector<int>& tried = SkinControl::Instance().TryoutSkinList();
    ASSERT_FALSE(tried.empty());
    // The list holds ids of looks, while baskets are found by the kind of thing, which is
    // skinNumber.
    const ShopItemConfig& look = *TableOf<ShopItemConfig>().Find(tried.front());
    EXPECT_EQ(shed.Basket(look.skinNumber).Look(), look.ResPath);
    // Only the number of the level changes here, without a restart. ShownLook() then has to return
    // its second argument, 0, in place of the look on trial. The number goes back to 13 before the
    // level ends.
    Progress().CurrentLevel = 12;
    EXPECT_EQ(ShownLook(look.skinNumber, 0), 0) << "the look on trial must be shown only in its level";
    Progress().CurrentLevel = 13;
    shed.Levels().LevelSuccess();
    EXPECT_EQ(SkinControl::Instance().CheckTryoutAndShopSkin(), SkinControl::Offer::Shop);
}

TEST(Offers, AShopThatOpensWithTheGameHasItsOwnTitle) {
    // Both games use this folder, so the second one finds the progress of the first.
    const TemporaryFolder folder;
    {
        // The inner block closes the first game before the second one opens.
        Shed shed(12, folder.path);
        SkinControl& skins = SkinControl::Instance();
        ASSERT_EQ(skins.CheckTryoutAndShopSkin(), Offer::Tryout);
        skins.SwitchTryoutState(false);
    }
    // Level 0 starts the game as for players, so the shop must come up without a call from the
    // test.
    Shed shed(0, folder.path);
    // The first pass looks at the title while the shop is open and then closes it; the second pass
    // expects the opposite of each value.
    for (const bool isShopping : {true, false}) {
        EXPECT_EQ(shed.driver.IsShown("ShopUI"), isShopping);
        for (const char* ofTheLevel : {"textLevel", "btnLevel", "BtnHandBook"})
            EXPECT_EQ(shed.driver.IsShown(ofTheLevel), !isShopping) << ofTheLevel;
        if (isShopping) EXPECT_TRUE(shed.driver.Tap("ShopUI/btnClose"));
        shed.driver.Run(1);
    }
}

TEST(Offers, TheOutlineOfTheLevelNameChangesWithTheRoom) {
    Shed shed(5);
    const auto colour = [&] { return shed.driver.Find("textLevel")->Get<MyOutline>()->OutlineColor; };
    const auto& rooms = TableOf<SceneSkinConfig>();
    EXPECT_EQ(colour(), *Color::Parse(rooms.Find(Progress().sceneSkin)->Color));
    // The other room needs a different colour, or the last check would pass even if the outline
    // stayed as it was.
    const SceneSkinConfig* other = rooms.First(
        [&](const SceneSkinConfig& row) { return row.Is(SceneSkinType::Room) && Color::Parse(row.Color) != colour(); });
    ASSERT_TRUE(other);
    // No frame runs between this call and the check, so the outline has to change within the call.
    SkinControl::Instance().Grant(other->id);
    EXPECT_EQ(colour(), *Color::Parse(other->Color));
}

TEST(Offers, TheWindowOfASurpriseIsNeverEmptyWhileItSpins) {
    Shed shed(12);
    SkinControl& skins = SkinControl::Instance();
    skins.SwitchTryoutState(false);
    ASSERT_EQ(skins.CheckTryoutAndShopSkin(), Offer::Shop);
    ItemManager::Instance().AddGoldCount(10'000);
    for (int row = 1; row <= 3; ++row) {
        // Rows 1 and 2 are opened with reels that already turn, row 3 with reels that rest at 0
        // until the purchase.
        const bool turnsBefore = row != 3;
        Switch(&ChannelProcedureConfig::IsDrawDirectly, turnsBefore);
        UIModule::Show<ShopUI>();
        const std::string item = "shoptem" + std::to_string(row);
        ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown(item + "/btnBuy"); }));
        const auto placeOf = [&](const char* reel) {
            return shed.driver.Find(item)->FindBelow(reel)->transform.AnchoredPosition().y;
        };
        // Waits .3, .6 and .9 seconds, so that each purchase meets the reels at another point of
        // their turn.
        shed.driver.Run(.3 * row);
        ASSERT_EQ(placeOf("ItemScroll1") != 0, turnsBefore);
        ASSERT_TRUE(shed.driver.Tap(item + "/btnBuy"));
        shed.driver.RunFrames(1);
        EXPECT_NE(placeOf("ItemScroll1"), 0) << "the reel must start to turn again";
        for (int frame = 0; frame < 180; ++frame) {
            shed.driver.RunFrames(1);
            const float first = placeOf("ItemScroll1"), second = placeOf("ItemScroll2");
            // At least one of the two reels has to be within 127 units of the middle in each
            // frame. Places of -200 and 60 pass, since the nearer one is 60 away; 130 and -140
            // would leave the window empty.
            ASSERT_LE(std::min(std::abs(first), std::abs(second)), 127) << row << " after " << frame;
        }
        // After the 180 frames the first reel must have come to rest exactly in the middle.
        EXPECT_EQ(placeOf("ItemScroll1"), 0);
        UIModule::Close<ShopUI>();
        shed.driver.Run(1);
    }
}

TEST(Offers, WithoutTrialsLooksHaveTheirOwnPrices) {
    Shed shed(12);
    // With this switch at 0 the first answer at level 12 is the shop, where the test of trials
    // gets a trial.
    Switch(&ChannelProcedureConfig::IsNewShopRule, 0);
    SkinControl& skins = SkinControl::Instance();
    ASSERT_EQ(skins.CheckTryoutAndShopSkin(), Offer::Shop);
    EXPECT_EQ(KindsOffered(), (std::vector{Kind::Plain, Kind::Plain, Kind::Plain}));
    // A copy, because the price and the look are still needed after the purchase.
    const std::vector<ShopOffer> offers = skins.ShopOffers();
    EXPECT_TRUE(offers[0].price == 160 || offers[0].price == 240);
    EXPECT_EQ(offers[2].price, TableOf<SceneSkinConfig>().Find(offers[2].skin)->price);

    UIModule::Show<ShopUI>();
    ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("shoptem1/btnBuy"); }));
    shed.driver.Tap("shoptem1/btnBuy");
    EXPECT_FALSE(SkinControl::IsOwned(offers[0].skin));  // the player has no coins yet
    // At a price of 160 the purse holds 165, so exactly 5 coins must be left.
    ItemManager::Instance().AddGoldCount(offers[0].price + 5);
    shed.driver.Tap("shoptem1/btnBuy");
    EXPECT_TRUE(SkinControl::IsOwned(offers[0].skin));
    EXPECT_EQ(ItemManager::Instance().GetGoldCount(), 5);
}

TEST(Offers, APurseThatIsFullStaysFull) {
    const Shed shed(5);
    // The second pass adds to a full purse, where a plain sum would overflow an int. The call must
    // still succeed and leave the amount at its limit.
    for (int time = 0; time < 2; ++time) {
        EXPECT_TRUE(ItemManager::Instance().AddGoldCount(INT_MAX));
        EXPECT_EQ(ItemManager::Instance().GetGoldCount(), INT_MAX);
    }
}

TEST(Offers, TappingAMissingLookTellsWhereItComesFrom) {
    Shed shed(12);
    shed.driver.Tap("BtnHandBook");
    shed.driver.Run(1);
    for (const char* tab : {"BtnItemOff", "BtnClosetOff", "BtnSceneOff"}) {
        SCOPED_TRACE(tab);
        // The tab that is already open has no such button on show, so it is tapped only if it is
        // visible.
        if (shed.driver.IsShown(tab)) shed.driver.Tap(tab);
        shed.driver.Run(4);  // until no message is visible
        EXPECT_FALSE(shed.driver.IsShown("texMessage"));
        shed.driver.TapAt(.42, .75);  // the second look in the first row
        EXPECT_TRUE(shed.driver.IsShown("texMessage"));
    }
}

TEST(Offers, TheButtonWithoutAVideoCanAppearLater) {
    Shed shed(12);
    Switch(&ChannelProcedureConfig::IsNextBtnDelay, 1);
    FinishCloset(shed);
    // The button counts as shown even while its alpha is 0, which is why FinishCloset() can return
    // before the player sees it.
    const AlphaGroup& claim = *shed.driver.Find("btnCommonGold")->Get<AlphaGroup>();
    EXPECT_EQ(claim.alpha, 0);
    EXPECT_FALSE(claim.usable);
    shed.driver.Run(1);
    EXPECT_EQ(claim.alpha, 1);
    shed.driver.Tap("btnCommonGold");
    EXPECT_TRUE(shed.driver.RunUntil([&] { return !shed.driver.IsShown("SettleUI"); }));
}

TEST(Offers, AVideoMultipliesTheCoinsOfAClosetOnce) {
    Shed shed(12);
    FinishCloset(shed);
    shed.driver.Tap("btnGetGoldByAD");
    ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("HostVideo/btnCollect"); }));
    shed.driver.Tap("HostVideo/btnCollect");
    shed.driver.Run(.5);
    EXPECT_GT(ItemManager::Instance().GetGoldCount(), shed.Levels().LastResult().gold);
    // The second tap must be accepted but have no effect: the second of waiting that follows gives
    // another video time to appear, and none may.
    EXPECT_TRUE(shed.driver.Tap("btnGetGoldByAD")) << "the button must work while the coins still fly";
    shed.driver.Run(1);
    EXPECT_FALSE(shed.driver.IsShown("HostVideo"));
}

TEST(Offers, NoVideoStartsAfterTheCoinsOfAClosetAreTaken) {
    Shed shed(12);
    FinishCloset(shed);
    ASSERT_TRUE(shed.driver.Tap("btnCommonGold"));
    // The coins are still on their way after .2 seconds, so the video button is touched between
    // claiming them and the end of the window.
    shed.driver.Run(.2);
    EXPECT_TRUE(shed.driver.Tap("btnGetGoldByAD")) << "the button must work while the coins still fly";
    shed.driver.Run(1);
    EXPECT_FALSE(shed.driver.IsShown("HostVideo"));
}

}  // namespace sorting
