/*
 * Checks the path from a table's text to the row a level plays. ReadLevelTable fills a table keyed
 * by id, LevelCycle maps levels past the last row back into the table, FindLevel copes with gaps,
 * and MixTubes varies the boards that come again. Console messages are recorded, so a fallback
 * must also be reported.
 */
#include "watersort/base/level_tables/level_tables.h"
#include "engine/core/console.h"
#include "watersort/base/level_tables/level_config.h"

#include <gmock/gmock.h>

using namespace watersort;

namespace {

TEST(LevelTable, ReadsRowsAndKeepsTheOldOnesIfTheTextIsDamaged) {
    LevelTable table;
    // A byte order mark and a version word stand before the JSON, and neither may stop the reader.
    const std::string text =
        "\xEF\xBB\xBF v2 {\"Datas\":[{\"id\":1,\"cups\":[2,1],\"cupWaterNum\":5,\"waters\":[\"1/1\",\"#\",\"#\"],"
        "\"comStepNum\":7,\"greatStepNum\":3},{\"id\":2},{\"id\":2,\"passCoinNum\":9}]}";
    {
        ConsoleRecord record;
        ASSERT_TRUE(ReadLevelTable(text, "levels", table));
        EXPECT_EQ(record.Count("表[LevelConfig]中有相同键(2)", Severity::Error), 1);
    }
    ASSERT_EQ(table.size(), 2u);
    // The budget is the sum of both step numbers, 7 + 3.
    EXPECT_EQ(table.at(1).StepBudget(), 10);
    EXPECT_THAT(table.at(1).cups, testing::ElementsAre(2, 1));
    EXPECT_EQ(table.at(2).passCoinNum, 0) << "of two rows with the same id, the first must be used";

    // An empty list of rows counts as damage too. Each failure must leave the two rows read above
    // in place.
    for (const std::string damaged :
         {"", "no table", "{\"Datas\":[{\"id\":1", "{\"Datas\":[]}", "{}", "{\"Datas\":3}"}) {
        SCOPED_TRACE(damaged);
        ConsoleRecord record;
        EXPECT_FALSE(ReadLevelTable(damaged, "levels", table));
        EXPECT_EQ(record.Count("配置不存在levels", Severity::Error), 1);
        EXPECT_EQ(table.size(), 2u);
    }
}

TEST(LevelTable, RepeatsRowsAfterTheLastOne) {
    struct Case {
        int level, row, cycle;
    };
    // Rows 21 to 100 repeat, 80 in all, so level 181 is back at row 21. The number rises on row
    // 100 itself: level 179 has 1, 180 has 2 and 260 has 3, though level 100 still has 0.
    const LevelCycle cycle{100, 21};
    for (const auto& [level, row, number] : std::vector<Case>{{-3, 1, 0},
                                                              {0, 1, 0},
                                                              {1, 1, 0},
                                                              {100, 100, 0},
                                                              {101, 21, 1},
                                                              {179, 99, 1},
                                                              {180, 100, 2},
                                                              {181, 21, 2},
                                                              {260, 100, 3}}) {
        SCOPED_TRACE(level);
        EXPECT_EQ(cycle.RowOf(level), row);
        EXPECT_EQ(cycle.NumberOf(level), number);
    }
    EXPECT_EQ(FindLevel({}, 5, 1), nullptr);

    LevelTable gap;
    gap[1].id = 1;
    gap[3].id = 3;
    ConsoleRecord record;
    // Row 2 is missing, so row 3 serves instead, with one message.
    EXPECT_EQ(FindLevel(gap, 2, 1)->id, 3);
    EXPECT_EQ(record.Count("默认关卡表中不存在关卡配置:Error-2"), 1);
}

TEST(LevelTable, RepeatedLevelsMoveTheirTubes) {
    EXPECT_THAT(MixTubes({"a", "b", "c", "#", "#"}, 0), testing::ElementsAre("a", "b", "c", "#", "#"));
    EXPECT_THAT(MixTubes({"a", "b", "c", "#", "#"}, 1), testing::ElementsAre("b", "c", "a", "#", "#"));
    // Three tubes turn, so 5 moves them as far as 2 does. The "#" entries keep their places, and a
    // board of nothing else stays as it is.
    EXPECT_THAT(MixTubes({"a", "b", "c", "#", "#"}, 5), testing::ElementsAre("c", "a", "b", "#", "#"));
    EXPECT_THAT(MixTubes({"#"}, 5), testing::ElementsAre("#"));
}

TEST(LevelTable, UnknownKindsFallBackToTheStandardPath) {
    EXPECT_EQ(PathOf(LevelConfigType::StickLevelConfig), "tables/levels/StickLevelConfig");
    EXPECT_EQ(PathOf(LevelConfigType::DefaultLevel), "tables/levels/LevelDConfig");
    EXPECT_EQ(PathOf(LevelConfigType(99)), "tables/levels/LevelDConfig");
}

}  // namespace
