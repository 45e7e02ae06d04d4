#include "common/console/test_functions.h"
#include "engine/core/clock.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/ranks/rank_control.h"
#include "tests/sorting/game.h"

namespace sorting {

TEST(Ranks, DaysAwayLowerThePlace) {
    const Shed shed(4);
    RankControl& ranks = RankControl::Instance();
    std::tm evening = Clock::ToLocal(Clock::WallTime());
    evening.tm_hour = 23;
    evening.tm_min = 59;
    evening.tm_sec = 0;
    const int64_t late = Clock::FromLocal(evening);
    constexpr int64_t minute = 60'000, day = 1440 * minute;
    const struct {
        const char* what;
        int64_t passed;
        int places;  ///< among the first ten each day costs one
    } cases[] = {{"the same evening", 0, 0},
                 {"two minutes later, after midnight", 2 * minute, 1},
                 {"three days and some hours later", 3 * day + 300 * minute, 4},
                 {"the clock set back by a day", -day, 1},
                 {"years later", 900 * day, 30}};
    for (const auto& [what, passed, places] : cases) {
        Clock::Set(late);
        ranks.OnInit();
        ranks.SetCurPlayerRank(2);
        Clock::Set(late + passed);
        ranks.OnInit();
        EXPECT_EQ(ranks.CurPlayerRank(), 2 + places) << what;
    }
}

TEST(Testers, ChangeTheRunningGame) {
    Shed shed(4);
    const auto press = [](const char* name, const char* value) {
        EXPECT_TRUE(TestFunctions::Instance().Run(name, value)) << name;
    };
    const int gold = ItemManager::Instance().GetGoldCount();
    press("增加金币", "250");
    press("增加金币", "many");
    EXPECT_EQ(ItemManager::Instance().GetGoldCount(), gold + 250);
    press("修改排名", "17");
    EXPECT_EQ(RankControl::Instance().CurPlayerRank(), 17);
    press("设置关卡", "9");
    press("下一关", "");
    shed.driver.Run(1);
    EXPECT_EQ(Progress().CurrentLevel, 10);
    EXPECT_FALSE(Shed::Board().row.Baskets().empty());
}

}  // namespace sorting
