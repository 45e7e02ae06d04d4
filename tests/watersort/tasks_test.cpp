/*
 * Checks how tasks are counted, announced and paid, and with them the ranks, the fixed rewards and
 * the random ones. TasksTest opens a real game, turns the tasks on and calls OnInit(), which
 * builds the list of tasks. A test that changes what this list depends on has to call OnInit()
 * again, which stands for another start of the game. These tests work on the control objects
 * directly, while the last one, on the fixture TaskList, taps its way through the screens and
 * compares them with the same objects.
 */
#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "common/widgets/watched_videos.h"
#include "engine/debug/driver.h"
#include "engine/ui/image.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "tests/watersort/game.h"
#include "tests/watersort/visits.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_table.h"
#include "watersort/player/rewards/award_config.h"
#include "watersort/player/rewards/random_reward.h"
#include "watersort/player/skins/cup_skin_control.h"
#include "watersort/player/tasks/achievement_ui.h"
#include "watersort/player/tasks/task_config.h"
#include "watersort/player/tasks/task_control.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <climits>

namespace watersort {
namespace {

using TaskList = Visits;

/// A new player with tasks.
class TasksTest : public testing::Test {
protected:
    TasksTest() : driver({.start = [] { OpenGame(1); }}) {
        driver.RunUntil([&] { return driver.IsShown("cup0"); }, 100);
        // The switch is set after the game has started, so OnInit() runs once more to take it into
        // account.
        ProcessControl::Instance().curProcessData.isOpenArchieve = true;
        Tasks().OnInit();
    }
    static TaskControl& Tasks() { return TaskControl::Instance(); }
    // at() throws if the chain has no such place, instead of reading past its end.
    static const TaskConfig& Row(TaskType type, size_t place) { return *TaskControl::ChainOf(type).at(place); }

    Driver driver;
};

TEST_F(TasksTest, VideosOfOtherGamesDoNotCount) {
    const int before = Tasks().Count(TaskType::VideoPlayTask);
    // Raises the event as a watched video does. The shutdown below must remove the listener, or
    // videos would go on counting in a game that is over.
    WatchedVideos::Instance().onWatched();
    EXPECT_EQ(Tasks().Count(TaskType::VideoPlayTask), before + 1);
    GameFrameEntry::Shutdown();
    EXPECT_TRUE(WatchedVideos::Instance().onWatched.IsEmpty());
}

TEST_F(TasksTest, AReachedTaskIsAnnouncedOnceAndPaidOnce) {
    const TaskConfig& first = Row(TaskType::VideoPlayTask, 0);
    // Zero means that nothing is to be announced.
    EXPECT_EQ(Tasks().NextComTip(), 0);
    Tasks().AddCount(TaskType::VideoPlayTask, first.TaskTarget);
    ASSERT_EQ(Tasks().NextComTip(), first.TaskID);
    // NextComTip() does not mark the task as announced by itself. Without this call it would name
    // the same task again.
    Tasks().AddHaveComTipTask(first.TaskID);
    EXPECT_EQ(Tasks().NextComTip(), 0);
    EXPECT_TRUE(Tasks().CheckHaveNeedPopTipTask()) << "the reward has not been collected yet";

    const int coins = Purse::CurCoinNum();
    EXPECT_TRUE(Tasks().Collect(first, {}));
    const int paid = Purse::CurCoinNum();
    EXPECT_GT(paid, coins);
    EXPECT_FALSE(Tasks().Collect(first, {})) << "a second tap must not pay again";
    EXPECT_EQ(Purse::CurCoinNum(), paid);
    // Collecting also adds the task's points to a count of its own, which opens the boxes. This
    // shows that they were added once, like the coins.
    EXPECT_EQ(Tasks().Count(TaskType::ArchiPointTask), first.TaskPointV);
    // After another start of the game, the next task follows.
    Tasks().OnInit();
    EXPECT_FALSE(Tasks().TaskList().contains(first.TaskID));
    // This relies on the tasks of a chain having consecutive ids.
    EXPECT_TRUE(Tasks().TaskList().contains(first.TaskID + 1));
}

TEST_F(TasksTest, ReachedTasksLeadTheList) {
    const TaskConfig &coins = Row(TaskType::GetCoinTask, 0), &videos = Row(TaskType::VideoPlayTask, 0);
    // Coins that go into the purse count towards the task for coins, so adding its target
    // completes it.
    Purse::AddCoin(coins.TaskTarget);
    Tasks().OnInit();
    ASSERT_FALSE(Tasks().ShowItemList().empty());
    EXPECT_EQ(Tasks().ShowItemList().front(), coins.TaskID);
    EXPECT_EQ(Tasks().StateOf(coins), TaskState::WaitGet);
    EXPECT_EQ(Tasks().NextComTip(), 0) << "a task that was completed before the start must not be announced again";
    Tasks().AddCount(TaskType::VideoPlayTask, videos.TaskTarget);
    // Both tasks have been reached, but their order among themselves is left open. first(2) needs
    // a list of at least two entries.
    EXPECT_THAT(std::span(Tasks().ShowItemList()).first(2), testing::UnorderedElementsAre(coins.TaskID, videos.TaskID));

    ASSERT_TRUE(Tasks().Collect(videos, {}));
    ASSERT_TRUE(Tasks().Collect(coins, {}));
    EXPECT_THAT(std::span(Tasks().ShowItemList()).first(2),
                testing::UnorderedElementsAre(coins.TaskID + 1, videos.TaskID + 1))
        << "the next tasks must replace the collected ones";
}

TEST_F(TasksTest, DailyCardsAreATaskAndTheWheelIsNot) {
    const int cards = Row(TaskType::SignTask, 0).TaskID;
    EXPECT_THAT(Tasks().ShowItemList(), testing::Not(testing::Contains(cards)))
        << "with the wheel, daily cards must not be a task";
    ProcessControl::Instance().curDyProcessConfig.evdayRewardModel = EvdayRewardModel::EvDayCardReward;
    // The list was built while the wheel was in force, so it has to be built again.
    Tasks().OnInit();
    EXPECT_THAT(Tasks().ShowItemList(), testing::Contains(cards));
}

TEST_F(TasksTest, CountsDoNotOverflow) {
    constexpr ItemType prop = ItemType::TipItem;
    // In the second round at the latest, a plain sum would be INT_MAX + INT_MAX, which an int
    // cannot hold. The counts must stay at the limit instead.
    for (int i = 0; i < 2; ++i) {
        Purse::AddCoin(INT_MAX);
        AddProp(prop, INT_MAX);
    }
    EXPECT_EQ(Purse::CurCoinNum(), INT_MAX);
    EXPECT_EQ(PropStock(prop)->curHaveNum, INT_MAX);
    EXPECT_EQ(Tasks().Count(TaskType::GetCoinTask), INT_MAX);
}

TEST_F(TasksTest, RanksCountDownwards) {
    // A smaller rank is a better one: 150 has not reached 100, while exactly 100 has. NoteRank()
    // keeps the best rank, so 400 changes nothing.
    Tasks().SetCount(TaskType::RankTask, 150);
    EXPECT_FALSE(Tasks().IsReached(TaskType::RankTask, 100));
    Tasks().NoteRank(400);
    EXPECT_EQ(Tasks().Count(TaskType::RankTask), 150) << "a worse rank must not replace the best one";
    Tasks().NoteRank(100);
    EXPECT_TRUE(Tasks().IsReached(TaskType::RankTask, 100));
}

TEST_F(TasksTest, RewardsGiveCoinsPropsAndSkins) {
    const int coins = LevelControl::Instance().Data().coinNum;
    const MainFunPropControl& undo = *MainFunUICtrl::Instance().Prop(ItemType::Revoca);
    const int undos = undo.CurHaveNum();
    ComRewardData{.RewardType = ItemType::Coin, .RewardNum = 30}.GetReward();
    ComRewardData{.RewardType = ItemType::Revoca, .RewardNum = 2}.GetReward();
    // Without a RewardNum, nothing must be added, which is why two undos are expected below and no
    // more.
    ComRewardData{.RewardType = ItemType::Revoca}.GetReward();
    EXPECT_EQ(LevelControl::Instance().Data().coinNum, coins + 30);
    EXPECT_EQ(undo.CurHaveNum(), undos + 2);

    const ComRewardData anyTube{.RewardId = int(SkinType::cupSkin), .RewardType = ItemType::Skin, .RewardNum = 1};
    CupSkinControl& tubes = CupSkinControl::Instance();
    const int known = tubes.UnlockSkinNums();
    anyTube.GetReward();
    EXPECT_EQ(tubes.UnlockSkinNums(), known + 1);
    // Unlocks the tubes that can still be won, so that the next reward finds none left to give.
    for (const NewSkinConfig* skin : tubes.CoinSkins()) tubes.AddUnlockSkinId(skin->id);
    anyTube.GetReward();
    EXPECT_EQ(LevelControl::Instance().Data().coinNum, coins + 30 + Setting().taskSkinUnlockCoin)
        << "a player who owns all tubes must get coins instead";
}

TEST_F(TasksTest, RewardsLeaveOutLockedProps) {
    LevelControl::Instance().Data().curMaxLevelIndex = 100;  // props are unlocked when the next level opens
    // An award lists its type, least amount, greatest amount and weight. Type 5 is still locked
    // and must not come in spite of its weight of 1000. The last award has no weight; if it were
    // drawn, the least amount would be 1 instead of 20.
    TableOf<NormalAwardConfig>().Add({.AwardID = 1,
                                      .FreeAwards = {{{5, 1, 1, 1000}}, {{0, 20, 30, 1}}, {{0, 1, 1}}},
                                      .BestAward = {3, 2, 2, 1},
                                      .BestTime = 2});
    for (const RewardRange& reward : InitRandomReward(1, false, 20)) {
        EXPECT_EQ(reward.type, ItemType::Coin);
        EXPECT_EQ(reward.least, 20);
    }
    const std::vector<RewardRange> forVideo = InitRandomReward(1, true, 3);
    EXPECT_EQ(std::ranges::count(forVideo, ItemType::TipItem, &RewardRange::type), 1)
        << "the best reward must always be among them";
    // No row 77 is added here, and still the result must have as many rewards as were asked for.
    EXPECT_EQ(InitRandomReward(77, false, 2).size(), 2u);
}

TEST_F(TasksTest, ShufflesReplaceTapsWhereThereAreNone) {
    ProcessControl::Instance().curProcessData.isUseReTap = true;
    // Locked props are left out of the draw, so this one has to be unlocked first. The row has a
    // single award, which takes chance out of the result.
    PropStock(ItemType::RearrItem)->isUnlock = true;
    TableOf<NormalAwardConfig>().Add({.AwardID = 1, .FreeAwards = {{{2, 1, 1, 1}}}});
    EXPECT_EQ(InitRandomReward(1, false, 1).front().type, ItemType::RearrItem);
}

TEST_F(TasksTest, CardsOfAGiftAreDrawnIndependently) {
    // Both awards have the same weight, so two independent draws are alike in about half of the
    // gifts. That all 40 are alike, or none, has a chance of 2 in 2^40. If the second card could
    // not repeat the first, alike would stay 0.
    TableOf<NormalAwardConfig>().Add({.AwardID = 1, .FreeAwards = {{{0, 20, 30, 1}}, {{7, 1, 1, 1}}}});
    int alike = 0;
    for (int gift = 0; gift < 40; ++gift) {
        const std::vector<RewardRange> cards = InitRandomReward(1, false, 2);
        alike += cards[0].type == cards[1].type;
    }
    EXPECT_GT(alike, 0);
    EXPECT_LT(alike, 40);
}

TEST_F(TasksTest, DaysAwayCostPlacesAndSavesKeepTheScore) {
    RankControl& ranks = RankControl::Instance();
    RankData& saved = DataManagerPool::Of<RankManager>().data;
    // The greatest number, and so the worst rank, to which days away may push the player.
    const int last = PlayerInitRank() + RankSetting().rankDownLimit;
    constexpr int64_t day = 86'400'000;
    EXPECT_FALSE(ranks.CheckOpenEvDayRankRefreshUI()) << "the rank has already been updated";

    ranks.SetCurPlayerRank(1000);
    // Moving both limits of the day back by three days has the effect of three days without a
    // visit.
    saved.getDayLimitTimeSpam_Min -= 3 * day;
    saved.getDayLimitTimeSpam_Max -= 3 * day;
    EXPECT_TRUE(ranks.CheckOpenEvDayRankRefreshUI());
    EXPECT_GT(ranks.CurPlayerRank(), 1000);
    EXPECT_LE(ranks.CurPlayerRank(), last);

    ranks.SetCurPlayerRank(1000);
    // Now the limits lie 30 days ahead, as if the clock had been set back. The refresh is still
    // due, but it must not cost or win places.
    saved.getDayLimitTimeSpam_Min += 30 * day;
    saved.getDayLimitTimeSpam_Max += 30 * day;
    EXPECT_TRUE(ranks.CheckOpenEvDayRankRefreshUI());
    EXPECT_EQ(ranks.CurPlayerRank(), 1000) << "setting the clock back must not change the rank";

    ranks.AddPlayerScore(123456789);
    ranks.AddPlayerScore(-5);
    // A point counts a hundredfold: 123456789 gives 12345678900, which is more than 32 bits can
    // hold. The negative points are ignored.
    EXPECT_EQ(ranks.CurPlayerScore(), 12345678900);
    saved.curPlayerScore = "12x";
    // A saved text that is not wholly a number counts as 0, not as the 12 at its start.
    EXPECT_EQ(ranks.CurPlayerScore(), 0);
}

TEST_F(TaskList, ATaskIsCollectedOnceAndItsPointsOpenBoxes) {
    Begin(6);
    CloseAllButHome();
    TaskControl& tasks = TaskControl::Instance();
    tasks.OnInit();
    Press("btnRank");
    // The id is noted before the taps, because the next task takes this place in the list once the
    // reward is collected.
    const int coins = Coins(), first = tasks.ShowItemList().front();
    // The second tap must pay nothing, so the coins may grow by one reward only.
    for (int tap = 0; tap < 2; ++tap) Screen().Tap("AchievementUI/GetButton");
    const int reward = TableOf<TaskConfig>().Find(first)->taskRewadNums.front();
    EXPECT_EQ(Coins(), coins + reward);
    Press("GetTaskRewardUI/GetButton");
    Screen().Run(1);
    EXPECT_EQ(Screen().TextOf("CurAchiPointText"), std::to_string(tasks.Count(TaskType::ArchiPointTask)));

    // The box is noted before it is opened, so that its state and reward can be checked whatever
    // is shown in its place afterwards.
    const TaskConfig& box = *tasks.ShownBox(0);
    tasks.SetCount(TaskType::ArchiPointTask, tasks.CurMaxArchPointV());
    Press("AchievementBoxItem");
    EXPECT_EQ(tasks.StateOf(box), TaskState::Com);
    EXPECT_EQ(Coins(), coins + reward + box.taskRewadNums.front());
    EXPECT_FLOAT_EQ(UIModule::GetUI<AchievementUI>()->Get<Image>("ProVImage")->Fill(), .75f)
        << "the bar must show the progress towards the next box";
}

}  // namespace
}  // namespace watersort
