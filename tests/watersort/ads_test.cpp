/*
 * Checks the rules that decide whether an ad is due. Each rule is built from an online parameter,
 * a text of numbers joined by underscores, and is asked through IsDue. The tests hold the counters
 * themselves and pass in the levels, pours, runs or seconds since the last ad, so a case needs no
 * earlier play. Tables of cases cover the boundaries and the malformed texts, while the endless
 * rule is followed through twenty runs in a row.
 */
#include "engine/core/console.h"
#include "watersort/player/ads/insert_rules.h"

#include <gtest/gtest.h>

namespace watersort {
namespace {

constexpr LevelModelType normal = LevelModelType::NormalModel, endless = LevelModelType::EndlessTimeLevel;

// The key is the same for all rules here, so the cases differ only in their text.
OnlineValue Value(std::string text) { return {"Ad", std::move(text)}; }

TEST(Ads, ComeAtLevelEnds) {
    // endsSince leaves out the level end being judged, so 2 means the third one, and -1 means that
    // no ad has been shown. With 18 and 26 as boundaries, level 17 needs a 2, level 18 a 1 and
    // level 26 only a 0.
    const struct {
        std::string value;
        int maxLevel, endsSince;
        bool isDue;
    } cases[] = {
        {"1_1_4_5_18_26_5", 10, -1, true},  // a new player
        {"1_1_4_5_18_26_5", 10, 0, false},  // at every third level end
        {"1_1_4_5_18_26_5", 10, 1, false},
        {"1_1_4_5_18_26_5", 10, 2, true},
        {"1_1_4_5_18_26_5", 17, 1, false},
        {"1_1_4_5_18_26_5", 18, 1, true},  // at every second level end
        {"1_1_4_5_18_26_5", 18, 0, false},
        {"1_1_4_5_18_26_5", 26, 0, true},  // at every level end
        {"1_1_4_5_30_10_5", 9, 1, true},   // boundaries in reverse order
        {"1_1_4_5_30_10_5", 10, 1, false},
        {"1_1_4_5_15_15_5", 14, 1, true},  // equal boundaries
        {"1_1_4_5_15_15_5", 15, 0, true},
        {"0_1_4_5_18_26_5", 10, 2, true},  // its levels are ignored, but not its gaps
        {"1_1_4_5_18_26", 40, -1, false},  // a mistake means no ads, not ads everywhere
        {"", 40, -1, false},
    };
    for (const auto& each : cases)
        EXPECT_EQ(LevelEndInsert(Value(each.value)).IsDue(each.maxLevel, each.endsSince), each.isDue)
            << each.value << " at " << each.maxLevel << " after " << each.endsSince;
}

TEST(Ads, AWrongNumberKeepsItsDefault) {
    // The record must exist before the rule, because the parameter is read, and its error logged,
    // during construction.
    ConsoleRecord log;
    // Only the fourth number is unreadable, so it alone falls back to 5, while the first two are
    // still taken from the text. A text with too few numbers is refused as a whole instead. The
    // message counts the numbers from 1.
    const LevelEndInsert insert(Value("1_0_4_x_18_26_5"));
    EXPECT_TRUE(insert.isOpen);
    EXPECT_FALSE(insert.isOpenRestart);
    EXPECT_EQ(insert.insertADShowLevel, 5);
    EXPECT_EQ(log.Count("ADOnlineConfig——通用插屏配置参数格式错误:第4个参数信息格式错误", Severity::Error), 1);
}

TEST(Ads, ComeAfterAFixedTime) {
    const AdContext playing{.mode = normal, .maxLevel = 8};
    // The parameter is in milliseconds and sinceLast in seconds, so 30000 is reached at 30 but not
    // at 29. The cases refused for another reason pass -1: with no earlier ad, the time can't be
    // what holds them back.
    const struct {
        std::string value;
        AdContext context;
        float sinceLast;
        bool isDue;
    } cases[] = {
        {"30000", playing, -1, true},  // no ad yet
        {"30000", playing, 29, false},
        {"30000", playing, 30, true},
        {"30000", {.mode = normal, .maxLevel = 7}, -1, false},
        {"30000", {.mode = endless, .maxLevel = 8}, -1, false},
        {"-5", playing, -1, false},
        {"30000_1", playing, -1, false},
        {"soon", playing, -1, false},
        {"", playing, -1, false},
    };
    // The second argument is the lowest maxLevel that gets these ads: 8 passes and 7 does not.
    for (const auto& each : cases)
        EXPECT_EQ(TimedInsert(Value(each.value)).IsDue(each.context, 8, each.sinceLast), each.isDue)
            << each.value << " after " << each.sinceLast;
}

TEST(Ads, ComeWithCompletedTubes) {
    // startsSince includes the start being judged, unlike endsSince above, so 4 means every fourth
    // level. The level being played must reach the first boundary too: level 9 gets nothing
    // although maxLevel is 40.
    const struct {
        std::string value;
        int level, maxLevel, startsSince;
        bool isDue;
    } cases[] = {
        {"1_3_10_20_35", 12, 12, 3, false},                                     // every fourth level
        {"1_3_10_20_35", 12, 12, 4, true},  {"1_3_10_20_35", 20, 20, 3, true},  // every third level
        {"1_3_10_20_35", 20, 20, 2, false}, {"1_3_10_20_35", 35, 35, 1, true},
        {"1_3_10_20_35", 9, 40, 9, false},  // an early level that is played again
        {"0_3_10_20_35", 12, 12, 4, false}, {"1_3_10_20", 12, 12, 4, false},
    };
    for (const auto& each : cases) {
        const AdContext context{.mode = normal, .level = each.level, .maxLevel = each.maxLevel};
        EXPECT_EQ(CompletedTubesInsert(Value(each.value)).IsDue(context, each.startsSince), each.isDue)
            << each.value << " at " << each.level << " after " << each.startsSince;
    }
}

TEST(Ads, ComeAfterAFixedNumberOfPours) {
    const std::string open = "1_5_10_20_40_8_12_15";
    // The levels 10, 20 and 40 go with 8, 12 and 15 pours, and a count beyond the number is as
    // good as the exact one. The second number, 5, guards the end of a level: with 5 steps left no
    // ad comes, with 30 it does.
    const struct {
        std::string value;
        int maxLevel, stepsLeft, pours;
        bool isDue;
    } cases[] = {
        {open, 12, 30, 8, true},
        {open, 12, 30, 7, false},
        {open, 12, 30, 9, true},  // the board was busy at the eighth pour
        {open, 12, 5, 8, false},
        {open, 9, 30, 8, false},
        {open, 20, 30, 12, true},
        {open, 40, 30, 15, true},
        {open, 40, 30, 0, false},
        {"0_5_10_20_40_8_12_15", 12, 30, 8, false},
        {"1_5_10_20_40_0_0_0", 12, 30, 0, false},  // 0 means no ads, not one after every pour
        {"1_5_10_20_40_8_12", 12, 30, 0, false},
    };
    for (const auto& each : cases) {
        const AdContext context{
            .mode = normal, .maxLevel = each.maxLevel, .stepsLeft = each.stepsLeft, .pours = each.pours};
        EXPECT_EQ(StepsInsert(Value(each.value)).IsDue(context), each.isDue)
            << each.value << " at " << each.maxLevel << " after " << each.pours;
    }
}

TEST(Ads, ComeInEndlessRuns) {
    const EndlessInsert insert(Value("1_10_4"));
    std::string tubes;
    // The loop's own increment also runs after an ad, so since is 1 at the next run. The ad at run
    // 10 thus makes it 4 at run 14 and again at run 18; the next would be run 22, past the end.
    for (int run = 1, since = 1; run <= 20; ++run, ++since) {
        if (!insert.IsDue(run, since)) continue;
        tubes += std::to_string(run) + " ";
        since = 0;
    }
    EXPECT_EQ(tubes, "10 14 18 ");
    // Here an unreadable number brings no ad, even with 50 runs played and 50 since the last one.
    EXPECT_FALSE(EndlessInsert(Value("1_x_5")).IsDue(50, 50));
}

}  // namespace
}  // namespace watersort
