/*
 * Tests the list of ranks around the player and the text in which its rows are saved. RanksTest
 * fills the name tables that the made-up rivals draw from, and the tests ask DymicRankInfo for
 * rows either of a climb between two ranks or of the surroundings of one rank. Each query may use
 * a new DymicRankInfo, so neighbours that stay the same must be remembered outside that object.
 */
#include "common/tables/table.h"
#include "engine/core/session.h"
#include "watersort/player/ranks/dymic_rank_info.h"
#include "watersort/player/ranks/rival_config.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <string>

namespace watersort {
namespace {

using testing::ElementsAre;

std::vector<int> RanksOf(const std::vector<RankItemData>& rows) {
    std::vector<int> ranks;
    for (const RankItemData& row : rows) ranks.push_back(row.rankIndex);
    return ranks;
}

/// Fills the tables with two names for rivals.
struct RanksTest : testing::Test {
    // The session member is built before this body runs, so the tables are filled while it exists.
    RanksTest() {
        BigNumExtension::SetBigNumSymbol({{3, ""}, {6, "K"}});
        TableOf<AINameConfig>().Add({.id = 1, .en = "Rose"});
        TableOf<AINameConfig>().Add({.id = 2, .en = "Fern"});
        TableOf<HeadAINameConfigConfig>().Add({.id = AINameLangeType::EN, .randomWeigInG = 1});
    }
    Session session;
};

TEST_F(RanksTest, AClimbShowsTheNeighboursOfBothRanks) {
    const int gap[] = {2, 9};
    const DymicRankInfo ranks(gap, 4);
    const struct {
        RankPlace old, now;
        // Five rows reach two ranks to each side. From 40 to 39 the windows 42..38 and 41..37
        // merge into 42..37 without repeats, and near the top the window stops at 5..1 instead of
        // running below rank 1.
        std::vector<int> passed;
    } cases[] = {
        {{40, 5000}, {10, 9000}, {42, 41, 40, 39, 38, 13, 12, 11, 10, 9, 8}},
        {{40, 5000}, {39, 5100}, {42, 41, 40, 39, 38, 37}},
        {{40, 5000}, {40, 5000}, {42, 41, 40, 39, 38}},
        {{2, 5000}, {1, 5100}, {5, 4, 3, 2, 1}},
        {{1, 5000}, {1, 5000}, {5, 4, 3, 2, 1}},
    };
    for (const auto& each : cases)
        EXPECT_EQ(RanksOf(ranks.InitRandomRankInfo(5, each.old, each.now)), each.passed) << each.old.rank;
}

TEST_F(RanksTest, TheListShowsThePlayerAmongTheNeighbours) {
    const int gap[] = {2, 9};
    const DymicRankInfo ranks(gap, 0);
    const auto around = [&](int rank) {
        return RanksOf(ranks.InitRandomRankInfo(21, {rank, 300}, {.rankIndex = rank, .name = "YOU"}, 11));
    };
    for (const int rank : {100, 5, 1}) {
        const std::vector<int> rows = around(rank);
        ASSERT_EQ(rows.size(), 21u) << rank;
        // Eleven rows down to the player's own leave ten above: rank 100 ends at 90, while rank 5
        // would end at -5 and is held at 1.
        EXPECT_EQ(rows.back(), std::max(rank - 10, 1));
        EXPECT_TRUE(std::ranges::is_sorted(rows, std::greater()));
    }
}

TEST_F(RanksTest, NeighboursStayWhenThePlayerPassesThem) {
    // With only two names, equal neighbours could be mere chance.
    for (int id = 3; id < 80; ++id) TableOf<AINameConfig>().Add({.id = id, .en = "Rose " + std::to_string(id)});
    const int gap[] = {2, 9};
    using People = std::map<int, std::string>;
    const auto around = [&](int rank, int score) {
        People people;
        for (const RankItemData& row :
             DymicRankInfo(gap, 0).InitRandomRankInfo(21, {rank, score}, {.rankIndex = rank, .name = "YOU"}, 11))
            people[row.rankIndex] = row.name + " " + row.score;
        return people;
    };
    const People before = around(100, 90'000);
    EXPECT_EQ(around(100, 90'000), before);
    const auto leader = before.at(97), passed = before.at(98);
    const int score = 90'000 + 100 * 2 * 9;  // more than the rivals on the next two places can have
    // Called for its effect alone: the climb from 100 to 98 moves the passed rivals down, so the
    // one from 98 is then found at 99.
    DymicRankInfo(gap, 4).InitRandomRankInfo(5, {100, 90'000}, {98, score});
    const People after = around(98, score);
    EXPECT_EQ(after.at(99), passed);
    EXPECT_EQ(after.at(101), before.at(101));
    // Only the name has to stay, as the leader's score may grow. The cut is at the last space
    // because names contain spaces too.
    EXPECT_EQ(after.at(97).substr(0, after.at(97).rfind(' ')), leader.substr(0, leader.rfind(' ')));
}

TEST(Ranks, RowsAreSavedAsText) {
    // The name contains the separator itself and must still come back whole.
    const RankItemData row{12, "head_07", "Rose; the red one", "3.4K"};
    EXPECT_EQ(ReadRankRow(WriteRankRow(row)), row);
    for (const char* damaged : {"", "12", "12;head;Rose", "x;head;Rose;3"}) EXPECT_FALSE(ReadRankRow(damaged));
}

}  // namespace
}  // namespace watersort
