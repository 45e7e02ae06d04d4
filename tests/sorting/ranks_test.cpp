/*
 * Checks how the player's rank falls with days away, climbs after a finished level and is shown
 * among rivals. Some tests call RankControl and the list builders directly with chosen ranks and
 * scores, others finish a level through Shed and read the rows of SettleUI as the player sees
 * them. RankControl and the saved data are reached through global accessors, and the tests that
 * use them create a Shed before they do so. The last test runs the testers' commands by name
 * against a running game.
 */
#include "common/console/test_functions.h"
#include "common/tables/rival_config.h"
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "sorting/home/settlement/rank_climb.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/ranks/rank_control.h"
#include "sorting/player/ranks/rivals.h"
#include "tests/sorting/game.h"

#include <fmt/format.h>

#include <map>
#include <set>

namespace sorting {

TEST(Ranks, DaysAwayLowerThePlace) {
    const Shed shed(4);
    RankControl& ranks = RankControl::Instance();
    // One minute before local midnight, so that two minutes are enough to reach another calendar
    // day. This tells counting by dates from counting by spans of 24 hours.
    std::tm evening = Clock::ToLocal(Clock::WallTime());
    evening.tm_hour = 23;
    evening.tm_min = 59;
    evening.tm_sec = 0;
    const int64_t late = Clock::FromLocal(evening);
    constexpr int64_t minute = 60'000, day = 1440 * minute;
    // Three days and 300 minutes after 23:59 it is 04:59 on the fourth date after the first, hence
    // 4 places and rank 2 + 4 = 6. A clock that goes back costs one place too, and 900 days cost
    // 30, so the loss has a limit.
    const struct {
        const char* what;
        int64_t passed;
        int places;  ///< lost places; among the first ten ranks it is one per day
    } cases[] = {{"the same evening", 0, 0},
                 {"two minutes later, after midnight", 2 * minute, 1},
                 {"three days and some hours later", 3 * day + 300 * minute, 4},
                 {"the clock set back by a day", -day, 1},
                 {"years later", 900 * day, 30}};
    for (const auto& [what, passed, places] : cases) {
        // The clock jumps back here from the previous case, and OnInit may take places for that.
        // The rank is therefore set after this first OnInit, and the second one alone decides the
        // result.
        Clock::Set(late);
        ranks.OnInit();
        ranks.SetCurPlayerRank(2);
        Clock::Set(late + passed);
        ranks.OnInit();
        EXPECT_EQ(ranks.CurPlayerRank(), 2 + places) << what;
    }
}

TEST(Ranks, ThePlaceAndTheScoreComeBackFromTheSave) {
    const Shed shed(4);
    RankManager& saved = DataManagerPool::Of<RankManager>();
    RankControl& ranks = RankControl::Instance();
    // The upper limit is the start of the day's last second: 23:59:59 after midnight is 86,399
    // seconds. Both limits go back into the loaded save unchanged, so OnInit finds the same day
    // and rank 40 loses no place.
    const int64_t midnight = saved.data.getDayLimitTimeSpam_Min, lastSecond = saved.data.getDayLimitTimeSpam_Max;
    EXPECT_EQ(lastSecond - midnight, 86'399'000);
    const auto load = [&](const char* score) {
        saved.UpdateDataCallBack(fmt::format(R"({{"playerCurRank":40,"curPlayerScore":"{}",)"
                                             R"("getDayLimitTimeSpam_Max":{},"getDayLimitTimeSpam_Min":{}}})",
                                             score, lastSecond, midnight));
        ranks.OnInit();
    };
    // A saved score is text, and one that is not a number must count as 0 instead of stopping the
    // load.
    load("many");
    EXPECT_EQ(ranks.CurPlayerScore(), 0);
    load("1200");
    EXPECT_EQ(ranks.CurPlayerRank(), 40);
    EXPECT_EQ(ranks.CurPlayerScore(), 1200);
    // Each unit passed to Climb is worth 100 points, so 1200 + 3 * 100 gives 1500, which must
    // reach the saved data as text at once.
    ranks.Climb(3);
    EXPECT_EQ(saved.data.curPlayerScore, "1500");
}

TEST(Ranks, ListsRunThroughThePlacesWithoutAGap) {
    const NewRankSettingConfig setting{.HM_RankGapRag = {1, 4}, .rankAnimUpMaxNum = 12};
    // A climb is listed from five places above the new rank to five below the old one, cut off at
    // rank 1: from 40 to 33 that is 28 to 45. The player still stands at the old place in it, at
    // index 40 - 28 = 12. On a long climb the places in between are partly left out: 900 is at
    // index 900 - 795 - 82 = 23.
    const struct {
        const char* what;
        RankRise rise;
        int first, last;  ///< first and last rank in the list
        int player;       ///< index of the player in the list
        int skipped = 0;
    } cases[] = {
        {"stays at the top", {{1, 900}, {1, 900}}, 1, 10, 0},
        {"stays at the third place", {{3, 900}, {3, 900}}, 1, 10, 2},
        {"stays far from it", {{50, 900}, {50, 900}}, 45, 54, 5},
        {"a step", {{40, 900}, {39, 1100}}, 34, 45, 6},
        {"one star, some places", {{40, 900}, {33, 1000}}, 28, 45, 12},
        {"nothing won, from nothing", {{40, 0}, {33, 0}}, 28, 45, 12},
        {"to the top", {{6, 900}, {1, 1200}}, 1, 11, 5},
        {"a little more than passes by", {{40, 900}, {26, 1200}}, 21, 45, 19},
        {"a long way", {{900, 5000}, {800, 9000}}, 795, 905, 23, 82},
    };
    for (const auto& [what, rise, first, last, player, skipped] : cases) {
        SCOPED_TRACE(what);
        // The lists contain random gaps, so one draw could pass by luck.
        for (int draw = 0; draw < 50; ++draw) {
            std::vector<RankPlace> list =
                rise.Places() == 0 ? StaticRank(rise.now, 5, 4, setting) : DymicRank(rise, 10, setting);
            // DymicRank begins with the lowest place and StaticRank with the highest. Turning the
            // former round lets the same checks serve both.
            if (rise.Places() != 0) std::ranges::reverse(list);
            ASSERT_EQ(list.front().rank, first);
            ASSERT_EQ(list.back().rank, last);
            // For the long way this is 905 - 795 + 1 - 82 = 29 rows.
            ASSERT_EQ(int(list.size()), last - first + 1 - skipped);
            ASSERT_EQ(std::ranges::find(list, true, &RankPlace::isPlayer) - list.begin(), player);
            ASSERT_TRUE(std::ranges::is_sorted(list, std::less(), &RankPlace::rank));
            ASSERT_TRUE(std::ranges::is_sorted(list, std::greater(), &RankPlace::score));
            // When both scores are 0, this and the check below leave 0 as the one score a passed
            // rival can have.
            ASSERT_GE(list.back().score, 0);
            for (const RankPlace& each : list)  // nobody who is passed has more than the player's new score
                if (each.rank >= rise.now.rank && !each.isPlayer) ASSERT_LE(each.score, rise.now.score);
        }
    }
}

TEST(Ranks, EverybodyHasANameAndAFlag) {
    const Shed shed(4);
    EXPECT_EQ(FlagOf("NZ"), "country_au");
    EXPECT_EQ(FlagOf("nz"), "country_au") << "the platform writes country codes in lower case";
    // An unknown code gets a general flag instead of an empty name.
    EXPECT_EQ(FlagOf("??"), "country_com");
    std::set<std::string> names;
    for (const RankItemData& row :
         Settle(StaticRank({50, 900}, 8, 8, {{1, 9}}), RankControl::Instance().PlayerFlag())) {
        EXPECT_EQ(row.name == "YOU", row.place.isPlayer);
        EXPECT_TRUE(row.countryN.starts_with("country_"));
        EXPECT_FALSE(row.name.empty());
        EXPECT_TRUE(names.insert(row.name).second) << row.name;
    }
    // Eight rivals above, eight below and the player.
    EXPECT_EQ(names.size(), 17u);
}

TEST(Ranks, NeighboursStayWhenThePlayerPassesThem) {
    const Shed shed(4);
    const auto around = [](int rank) {
        std::map<int, std::string> people;
        // The flag is left empty because names alone are compared.
        for (const RankItemData& row : Settle(StaticRank({rank, 900}, 8, 8, {{1, 9}}), ""))
            people[row.place.rank] = row.name;
        return people;
    };
    const std::map<int, std::string> before = around(50), after = around(48);
    // Climbing from 50 to 48 pushes the rivals at 48 and 49 down to 49 and 50, while those at 47
    // and 51 are not touched.
    EXPECT_EQ(after.at(47), before.at(47));
    EXPECT_EQ(after.at(49), before.at(48)) << "a rival whom the player has passed must move down by one place";
    EXPECT_EQ(after.at(50), before.at(49));
    EXPECT_EQ(after.at(51), before.at(51));
}

TEST(Ranks, AClosetLiftsThePlayerPastRivals) {
    const struct {
        int before;
        const char* shown;  ///< rank before the climb; a player at the top climbs from the second place
        bool stays = false;
    } cases[] = {{8000, "8000"}, {40, "40"}, {3, "3"}, {1, "2"}, {5, "5", true}, {1, "1", true}};
    for (const auto& [before, shownBefore, stays] : cases) {
        SCOPED_TRACE(before);
        Shed shed(4);
        // With a range from 0 to 0 no places can be won, so the player finishes the level at the
        // same rank.
        for (RankSubConfig& band : TableOf<RankSubConfig>())
            if (stays) band.randValue = {0, 0};
        RankControl::Instance().SetCurPlayerRank(before);
        // Stars are points divided by 100, so this is 1,234,567 stars, and the few won in the
        // level do not change the shown 1.23M.
        DataManagerPool::Of<RankManager>().data.curPlayerScore = "123456700";
        shed.Levels().LevelSuccess();
        ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("SettleUI"); }));
        EXPECT_EQ(shed.driver.TextOf("playerRow/texRank"), shownBefore);
        shed.driver.Run(4);
        std::map<float, std::string> seen;  // by height, from the lowest
        // Rows outside this range of heights are out of view and ignored. A failed emplace means
        // that two rows lie on top of each other.
        for (const RankItem* row : shed.driver.Find("ranks")->GetAll<RankItem>(Hidden::Skipped))
            if (const float y = row->transform.AnchoredPosition().y; y >= 0 && y < 396)
                EXPECT_TRUE(seen.emplace(y, row->texRank->Words()).second);
        // The player is in the middle of the three visible rows, except at rank 1, where ranks 1
        // to 3 are visible. The map starts with the lowest row, so the expected rank counts down
        // from here: 6, 5, 4 for a player at 5.
        const int rank = RankControl::Instance().CurPlayerRank(), lowest = std::max(rank + 1, 3);
        ASSERT_EQ(seen.size(), 3u);
        int expected = lowest;
        for (const auto& [y, shown] : seen) EXPECT_EQ(shown, std::to_string(expected--));
        EXPECT_EQ(shed.driver.TextOf("playerRow/texRank"), std::to_string(rank));
        EXPECT_EQ(shed.driver.TextOf("playerRow/texScore"), "1.23M") << "stars";
    }
}

TEST(Ranks, PassedRivalsHaveNoMoreStarsThanThePlayer) {
    Shed shed(5);
    LevelScore& score = shed.Board().score;
    score.placed = score.all;
    shed.Levels().LevelSuccess();
    ASSERT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("SettleUI"); }));
    const RankItem& player = *shed.driver.Find("playerRow")->Get<RankItem>();
    // Works while scores are short enough to be written out; std::stoi would read 1.23M as 1.
    const auto number = [](const Ref<Text>& text) { return std::stoi(text->Words()); };
    // Ranks and scores change during the animation, so the rule is checked in each frame and not
    // just at its end.
    for (int frame = 0; frame < 240; ++frame) {
        shed.driver.RunFrames(1);
        for (const RankItem* row : shed.driver.Find("ranks")->GetAll<RankItem>(Hidden::Skipped))
            if (number(row->texRank) > number(player.texRank))
                ASSERT_LE(number(row->texScore), number(player.texScore)) << frame;
    }
    EXPECT_EQ(number(player.texScore), 3);
}

TEST(Testers, ChangeTheRunningGame) {
    Shed shed(4);
    const auto press = [](const char* name, const char* value) {
        EXPECT_TRUE(TestFunctions::Instance().Run(name, value)) << name;
    };
    const int gold = ItemManager::Instance().GetGoldCount();
    press("增加金币", "250");
    // A value that is not a number is accepted without adding gold, so the sum grows by 250 alone.
    press("增加金币", "many");
    EXPECT_EQ(ItemManager::Instance().GetGoldCount(), gold + 250);
    press("修改排名", "17");
    EXPECT_EQ(RankControl::Instance().CurPlayerRank(), 17);
    press("设置关卡", "9");
    EXPECT_FALSE(Shed::Board().row.Baskets().empty());
    // Ends level 9 as a success: the current level becomes 10 and SettleUI appears.
    press("下一关", "");
    EXPECT_EQ(Progress().CurrentLevel, 10);
    EXPECT_TRUE(shed.driver.RunUntil([&] { return shed.driver.IsShown("SettleUI"); }));
}

}  // namespace sorting
