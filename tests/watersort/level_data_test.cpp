/*
 * Checks how saved progress is read, repaired and kept. Saved text goes through ReadLevelData and
 * back through ToJson, restart counts live as strings in the save's own list, and a two-ended
 * stack feeds the weight of a random pile.
 */
#include "watersort/player/progress/level_data.h"
#include "engine/core/json.h"
#include "watersort/player/progress/restart_counts.h"
#include "watersort/player/spare/random_stack_data.h"

#include <gtest/gtest.h>

using namespace watersort;

namespace {

TEST(LevelData, OldAndDamagedSavesBecomeValidRecords) {
    const LevelData newPlayer{
        .curleveIndex = 1, .curMaxLevelIndex = 1, .coinNum = 60, .isFirstEnterGame = true, .isOncePassLv = true};
    // The 60 passed to the reader replaces a coin number of zero or less, while 5 stays. Level
    // numbers stop at 1,000,000, and a highest level of 9 is raised to the current 12. Capitalised
    // keys are read too.
    const std::vector<std::pair<std::string, LevelData>> cases = {
        {"", newPlayer},
        {"{\"curleveIndex\":12", newPlayer},
        {R"({"curleveIndex":2147483647,"curMaxLevelIndex":2147483647,"coinNum":-5})",
         {.curleveIndex = 1'000'000, .curMaxLevelIndex = 1'000'000, .coinNum = 60}},
        {R"({"curleveIndex":12,"curMaxLevelIndex":9,"coinNum":0,"oncePassLvs":[3,4]})",
         {.curleveIndex = 12, .curMaxLevelIndex = 12, .coinNum = 60, .oncePassLvs = {3, 4}}},
        {R"({"CurLevelIndex":37,"CurMaxLevelIndex":40,"coinNum":5,"curSavePortCoinNum":7,"curLevelIsFirstCom":false,
             "isFirstEnterGame":false,"restartTimes":3})",
         {.curleveIndex = 37, .curMaxLevelIndex = 40, .coinNum = 5, .savePortCoin = 7}},
    };
    for (const auto& [text, expected] : cases) {
        SCOPED_TRACE(text);
        const LevelData data = ReadLevelData(text, 60);
        EXPECT_EQ(data, expected);
        // A repaired record must survive writing and reading unchanged, or each load would alter
        // the save again.
        EXPECT_EQ(ReadLevelData(ToJson(data).dump(), 60), data);
    }
}

TEST(RestartCounts, AreKeptInTheSave) {
    std::vector<std::string> saved = {"7_2", "damaged", "9_x"};
    // Each call builds a new RestartCounts, so a count survives only if it was written into the
    // list.
    RestartCounts(saved).Add(7);
    RestartCounts(saved).Add(12);
    EXPECT_EQ(RestartCounts(saved).Of(7), 3);
    EXPECT_EQ(RestartCounts(saved).Of(9), 0);
    RestartCounts(saved).Forget(7);
    EXPECT_EQ(saved, (std::vector<std::string>{"9_0", "12_1"}));
}

TEST(QueueStack, IsServedFromBothEnds) {
    QueueStack<int> pile;
    for (const int item : {1, 2, 3}) pile.Push(item);
    EXPECT_EQ(pile[0], 3);
    EXPECT_EQ(pile.Peek(false), 1);
    // Goes below the 1, so it is the first to leave from that end.
    pile.Push(0, false);
    EXPECT_EQ(pile.Pop(false), 0);
    EXPECT_EQ(pile.Pop(), 3);
    EXPECT_EQ(pile.Count(), 2);
}

TEST(RandomStackData, WeightIsTheNumberOfItemsEqualToTheTopOne) {
    RandomStackData pile;
    // Weight is current only after UpdateW, hence the call before each reading.
    const auto weight = [&] { return pile.UpdateW(), pile.Weight; };
    EXPECT_EQ(weight(), 0);
    for (const int item : {3, 5, 3, 3}) pile.Value.Push(item);
    EXPECT_EQ(weight(), 3) << "equal items must count, whatever their order";
    pile.Value.Push(5);
    EXPECT_EQ(weight(), 2);
}

}  // namespace
