/*
 * Checks how the player's items are bought, earned, opened, saved and reported. The fixture fills
 * the configuration tables and then starts the manager, while the tests change items through
 * GlobalItemManager and read the results there or in the saved text. A test that adds products
 * must call Start again after filling the table. Starting with an empty save gives a fresh state,
 * and starting with saved text acts as a restart.
 */
#include "common/items/game_product.h"
#include "common/items/item_manager.h"
#include "framework/messages/msg_dispatcher.h"
#include "tests/sdk/sdk_test.h"

namespace common {
namespace {

// Ids of the configured items. Gold is written as plain 1000 throughout.
constexpr int chest = 2000, bag = 2001, ticket = 3000;

/// A game with gold, a chest that opens by itself, a bag that is kept, and a shop.
class Items : public SdkTest {
protected:
    Items() {
        constexpr int virtualItem = 1, packageItem = 2;
        constexpr int openAuto = 1, openManual = 2;
        for (const auto& [id, type1, type2, package] : {std::array{1000, virtualItem, 1, 0},
                                                        {ticket, virtualItem, 2, 0},
                                                        {chest, packageItem, openAuto, 7},
                                                        {bag, packageItem, openManual, 7}})
            TableOf<GameItemConfig>().Add({.id = id, .type1 = type1, .type2 = type2, .paramInt = package});
        TableOf<GamePackageConfig>().Add({1, 7, 70, 10'000, 2});  // always twice from group 70
        TableOf<GamePackageConfig>().Add({2, 7, 71, 0, 5});       // never
        // Each draw from this group gives 5 gold, so one package with its two draws gives 10.
        TableOf<GameRewardConfig>().Add({1, 70, 1000, 5, 5, 10});
        TableOf<GameRewardConfig>().Add({2, 71, ticket, 9, 9, 10});
        Start();
    }

    void Start(const std::string& saved = "") { manager.UpdateDataCallBack(saved); }

    struct Game : ItemManager {
        // Counts the entries of each list, not their amounts: a list with 50 gold and
        // 3'000'000'000 gold adds 2.
        void AddRewards(const Rewards& rewards) override { told += int(rewards.size()); }
        // Keeps the callback instead of running it, so a test decides when the reward counts as
        // earned and can report it more than once.
        void MultiAddReward(const ReceiveRewardData&, const std::function<void()>& earned) override {
            onEarned = earned;
        }
        int told = 0;
        std::function<void()> onEarned;
    };
    Game manager;
    GlobalItemManager& items = GlobalItemManager::Instance();
};

TEST_F(Items, ProductsArePaidOnceAndSoldOutByTheirLimits) {
    using enum ProductBuyType;
    using enum ProductRestrictType;
    struct Case {
        std::string_view what;
        GameProductConfig row;
        int count;
        bool isSold;
        int64_t goldLeft, tickets;
        int purchasesLeft;
    };
    const auto product = [](ProductBuyType pay, std::string price, ProductRestrictType limit, int most) {
        return GameProductConfig{
            .itemId = ticket, .itemCount = 3, .getType = pay, .price = price, .buyLimit = limit, .buyLimitParam = most};
    };
    // A price such as "1000;20" means 20 of item 1000 for each unit. Two units cost 40 of the 100
    // gold, which leaves 60 and brings 2 * 3 = 6 tickets. At 60 each they would cost 120, so
    // nothing is paid or given. Limits count purchases, not units: two units bought in one order
    // use up a daily limit of 1.
    const Case cases[] = {
        {"for gold", product(ItemExchange, "1000;20", None, 0), 2, true, 60, 6, 0},
        {"too dear", product(ItemExchange, "1000;60", None, 0), 2, false, 100, 0, 0},
        {"a price that isn't one", product(ItemExchange, "20", Daily, 1), 1, false, 100, 0, 1},
        {"for a video", product(Ad, "1", Forever, 2), 1, true, 100, 3, 1},
        {"the last of a day", product(ItemExchange, "1000;1", Daily, 1), 2, true, 98, 6, 0},
        {"sold out", product(Ad, "1", Forever, 0), 1, false, 100, 0, 0},
        {"paid in no known way", product(ProductBuyType(3), "1", None, 0), 1, false, 100, 0, 0},
    };
    int id = 0;
    for (Case each : cases) {
        each.row.id = ++id;
        TableOf<GameProductConfig>().Add(each.row);
        // Starting without a save drops the tickets of the case before. The second case expects 0
        // although the first one ended with 6.
        Start();
        items.SetItem(1000, 100);
        GameProductBase order(*TableOf<GameProductConfig>().Find(id), each.count);
        EXPECT_EQ(order.Buy(), each.isSold) << each.what;
        EXPECT_EQ(items.GetItemCount(1000), each.goldLeft) << each.what;
        EXPECT_EQ(items.GetItemCount(ticket), each.tickets) << each.what;
        EXPECT_EQ(items.GetProductLastBuyCount(id), each.purchasesLeft) << each.what;
    }
}

TEST_F(Items, ANewDayRestocksOnlyDailyProducts) {
    const int daily = 1, forever = 2;
    for (const auto& [id, limit] :
         {std::pair(daily, ProductRestrictType::Daily), {forever, ProductRestrictType::Forever}})
        TableOf<GameProductConfig>().Add(
            {.id = id, .itemId = ticket, .itemCount = 1, .price = "1", .buyLimit = limit, .buyLimitParam = 1});
    Start();
    for (const int id : {daily, forever}) {
        GameProductBase order(*TableOf<GameProductConfig>().Find(id));
        EXPECT_TRUE(order.Buy());
        // Both products have a limit of 1, so the second purchase in a row is refused.
        EXPECT_FALSE(order.Buy());
    }
    manager.OnSave();
    const std::string saved = manager.ReadLocalData();
    // Pairs of days passed and daily purchases left. On the same day the product stays sold out,
    // while one day or more than a year later it can be bought once again.
    for (const auto& [days, left] : {std::pair(0, 0), {1, 1}, {366, 1}}) {
        Start(saved);
        Clock::Advance(days * 86'400.);
        Start(saved);
        EXPECT_EQ(items.GetProductLastBuyCount(daily), left) << days << " days later";
        EXPECT_EQ(items.GetProductLastBuyCount(forever), 0);
        // Turning the clock back lets each round count its days from the day of the purchase.
        Clock::Advance(-days * 86'400.);
    }
}

TEST_F(Items, SavingWithoutChangesMakesNoNewerSave) {
    items.SetItem(1000, 100);
    manager.OnSave();
    const std::string saved = manager.ReadLocalData();
    // A day passes, so a save written again would carry another time. Equal text shows that
    // nothing was rewritten.
    Clock::Advance(86'400);
    manager.OnSave();
    EXPECT_EQ(manager.ReadLocalData(), saved);
    Start(saved);
    manager.OnSave();
    EXPECT_EQ(manager.ReadLocalData(), saved) << "after a restart";
    items.SetItem(1000, 101);
    manager.OnSave();
    // A real change does write a newer time, which is compared with the one in the old text.
    EXPECT_NE(manager.data.saveTimestamp, Tools::Json::ToObject<ItemManagerData>(saved)->saveTimestamp);
}

TEST_F(Items, PackagesGiveWhatTheyHold) {
    items.GetItem(chest)->AddItem(3);
    EXPECT_EQ(items.GetItemCount(1000), 3 * 2 * 5) << "packages open automatically";
    EXPECT_EQ(items.GetItemCount(chest), 0);

    items.AddRewards({{bag, 2}});
    // Unlike chests, bags wait for Use. One bag adds 10 to the 30 gold from the chests, and the
    // other is kept.
    items.GetItem(bag)->Use(1);
    EXPECT_EQ(items.GetItemCount(1000), 4 * 2 * 5);
    EXPECT_EQ(items.GetItemCount(bag), 1);
    // The second package row has a chance of 0, so its tickets never turn up.
    EXPECT_EQ(items.GetItemCount(ticket), 0);
}

TEST_F(Items, AMultipliedRewardIsEarnedOnceAndPaid) {
    items.SetItem(ticket, 1);
    items.MultiAddReward(
        {.singleRewards = {{1000, 10}}, .multi = 3, .receiveMode = ReceiveMode::Item, .cost = {{ticket, 1}}});
    // The single reward is paid at once. The first report adds the other 20 of 3 * 10 and takes
    // the ticket, and the second report changes nothing.
    EXPECT_EQ(items.GetItemCount(1000), 10);
    manager.onEarned();
    manager.onEarned();
    EXPECT_EQ(items.GetItemCount(1000), 30);
    EXPECT_EQ(items.GetItemCount(ticket), 0);

    items.MultiAddReward(
        {.singleRewards = {{1000, 10}}, .multi = 3, .receiveMode = ReceiveMode::Item, .cost = {{ticket, 1}}});
    // The gold goes from 30 to 40 through the single reward alone. This report fails for lack of a
    // ticket but does not use up the claim, so the one after SetItem still pays the remaining 20.
    manager.onEarned();
    EXPECT_EQ(items.GetItemCount(1000), 40) << "without a ticket the reward is not multiplied";
    items.SetItem(ticket, 1);
    manager.onEarned();
    EXPECT_EQ(items.GetItemCount(1000), 60) << "once the player has a ticket, the rest of the reward is paid";
}

TEST_F(Items, TimedItemsExpireAlsoAfterARestart) {
    items.HoldItem(ticket, 3);
    // These 90 frames use up one of the 3 units of time, which the restart must preserve. The 150
    // frames after it use up the other two.
    RunFrames(90);
    manager.OnSave();
    Start(manager.ReadLocalData());
    EXPECT_EQ(items.ItemUserDatas().front().holdTime, 2);
    RunFrames(150);
    EXPECT_EQ(manager.data.itemUserDatas.front().holdTime, ItemUserData::expired);
}

TEST_F(Items, EveryChangeIsReported) {
    // Drops the events sent while the fixture was starting.
    platform->events.clear();
    items.AddRewards({{1000, 50}, {1000, 3'000'000'000}});
    items.ExpendReward({{1000, 20}});
    // The second amount is too large for a 32-bit int and is reported as 0. The item itself keeps
    // the full count: 50 + 3'000'000'000 - 20.
    EXPECT_EQ(platform->TakeEvents("item_number"), "item_get:50 item_get:0 item_cost:20");
    EXPECT_EQ(items.GetItemCount(1000), 3'000'000'030);
    EXPECT_EQ(manager.told, 2);
}

}  // namespace
}  // namespace common
