/*
 * Checks helpers by direct calls, without opening the game: texts for times, a countdown,
 * positions in a row, the choice of fonts and the drawing of levels. Tests that use the clock,
 * languages or objects hold a Session for their whole length. The expected values are written out
 * as tables or literals, so they also record how each helper rounds and where it changes its
 * format.
 */
#include "engine/core/clock.h"
#include "engine/core/session.h"
#include "engine/platform/files.h"
#include "engine/platform/temporary_folder.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "watersort/base/level_tables/level_draws.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/countdown.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace watersort {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

// GetMinSecStr keeps counting minutes, so 3725 seconds are 62:05, while GetMinSecStr_H moves on to
// hours and minutes at 3600 seconds: 01:02. Days appear only from 25 hours on: 86400 seconds are
// still 24:00, and 90000 are 1 day and 1 hour. Negative times are shown as zero.
TEST(Helpers, TimesShowTheirTwoLargestUnits) {
    const Session session;
    const struct {
        int seconds;
        std::string shortest, plain, withUnits;
    } cases[] = {
        {0, "00:00", "00:00", "00m 00s"},       {125, "02:05", "02:05", "02m 05s"},
        {3599, "59:59", "59:59", "59m 59s"},    {3725, "62:05", "01:02", "01h 02m"},
        {86400, "1440:00", "24:00", "24h 00m"}, {89999, "1499:59", "24:59", "24h 59m"},
        {90000, "1500:00", "01:01", "01d 01h"}, {-5, "00:00", "00:00", "00m 00s"},
    };
    for (const auto& each : cases) {
        EXPECT_EQ(GetMinSecStr(each.seconds, false), each.shortest);
        EXPECT_EQ(GetMinSecStr_H(each.seconds, false), each.plain);
        EXPECT_EQ(GetMinSecStr_H(each.seconds, true), each.withUnits);
    }
    LangModule::SetLocalLangLibrary(LibraryOf(ELangType::Ge) | LibraryOf(ELangType::ZH_CN));
    for (const auto& [language, text] : {std::pair{ELangType::Ge, "02m 05s"}, {ELangType::ZH_CN, "02分 05秒"}}) {
        ASSERT_TRUE(LangModule::SetLangType(language));
        EXPECT_EQ(GetMinSecStr(125, true), text);
    }
}

TEST(Helpers, ACountdownIgnoresAClockThatIsSetBack) {
    const Session session;
    // tm_mon counts from 0 and tm_year from 1900, so this is noon on 1 March 2026.
    Clock::Set(Clock::FromLocal({.tm_hour = 12, .tm_mday = 1, .tm_mon = 2, .tm_year = 126}));
    Countdown window;
    window.Start(100);
    Clock::Advance(30.4);
    // A second that has begun still counts as left: 100 - 30.4 is 69.6 and gives 70. Later, 69.7
    // seconds after the clock was set back, 1 is left and not 0.
    EXPECT_EQ(window.Left(), 70);
    Clock::Advance(-3600);
    EXPECT_EQ(window.Left(), 70) << "setting the clock back must not change the remaining time";
    Clock::Advance(69.7);
    EXPECT_EQ(window.Left(), 1);
    Clock::Advance(3600);
    EXPECT_EQ(window.Left(), 0);
}

TEST(Helpers, RowsAreCentred) {
    // The results are the centres of the items. Three items of 100 in a width of 600 reach both
    // edges, with centres at 50 and 550, and the free space lies between them.
    EXPECT_THAT(UtilityHelper::GetMidLayoutPosHor(1, 100, 600), ElementsAre(300));
    EXPECT_THAT(UtilityHelper::GetMidLayoutPosHor(3, 100, 600), ElementsAre(50, 300, 550));
    EXPECT_THAT(UtilityHelper::GetMidLayoutPosHor(3, 300, 600), ElementsAre(0, 300, 600))
        << "items that are too wide must overlap";
    // This variant leaves no gaps: four items of 100 take up 400 of 600, so 100 stays free on each
    // side and the first centre is at 100 + 50.
    EXPECT_THAT(UtilityHelper::GetMidLayoutPos(4, 100, 600), ElementsAre(150, 250, 350, 450));
}

TEST(Helpers, WordsGetTheFontOfTheGameAndNumbersKeepTheirs) {
    const TemporaryFolder folder;
    Files::SetDataFolder(folder.path);
    const Session session;
    LangModule::SetLocalLangLibrary(LibraryOf(ELangType::EN) | LibraryOf(ELangType::Ge));
    using enum ELangType;
    const struct {
        ELangType language;
        // Among these cases only the German word changes its font. Numbers and signs keep theirs
        // in German, and so does the English word.
        std::string words, font;
    } cases[] = {
        {Ge, "Spielen", "round"}, {Ge, "12", "digits"},   {Ge, "-3", "digits"},
        {Ge, "+", "digits"},      {EN, "Play", "digits"},
    };
    for (const auto& [language, words, font] : cases) {
        ASSERT_TRUE(LangModule::SetLangType(language));
        Object& sign = Object::Create("sign");
        Text& text = sign.Add<Text>();
        text.SetStyle({.font = "digits"});
        text.SetWords(words);
        UtilityHelper::ChangeFont(&sign);
        EXPECT_EQ(text.Style().font, font) << words;
    }
}

TEST(Helpers, ModesChooseRandomLevels) {
    LevelTable levels;
    // Levels 1 and 2 get difficulty 1, and levels 3 to 6 get difficulty 2.
    for (int id = 1; id <= 6; ++id) levels[id] = {.id = id, .levelDiffId = id <= 2 ? 1 : 2};
    levels[6].Difficult = int(DiffType::FifWater);
    levels[5].waters = {"1/1", "#"};

    // Difficulty 2 has the levels 3 to 6, and level 4 is excluded. Without a difficulty the result
    // is empty.
    EXPECT_THAT(GetEveryChallRandomLevelList(levels, {2}, {4}), UnorderedElementsAre(3, 5, 6));
    EXPECT_THAT(GetEveryChallRandomLevelList(levels, {}, {}), IsEmpty());
    // Up to 3 levels are drawn for each difficulty: both of the first group, and 3 of the 4 in the
    // second.
    auto drawn = RandomListTemp(levels, 3);
    EXPECT_THAT(drawn[1], UnorderedElementsAre(1, 2)) << "not more items than the list has must be drawn";
    EXPECT_EQ(drawn[2].size(), 3u);

    const EndlessLevels endless = ClassifyEndlessLevelConfig(levels, 2, 4);
    // The lists hold pointers to the entries of `levels`, so the table must outlive them.
    EXPECT_THAT(endless.fiveUnits, ElementsAre(&levels[6]));
    EXPECT_THAT(endless.init, ElementsAre(&levels[5]));
    EXPECT_EQ(endless.normal.size(), 5u);
}

}  // namespace
}  // namespace watersort
