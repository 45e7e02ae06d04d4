/*
 * Tests the levels that are open only during a season, both by playing one and by asking the
 * calendar and the controller directly. Each test sets the clock first, since the season follows
 * from the date; RefreshSeason then brings the controller in line with it before chapters or saved
 * data are read.
 */
#include "common/base/utility_ways.h"
#include "tests/watersort/side_modes.h"
#include "watersort/extras/seasons/online_level_ctrl.h"

namespace watersort {
namespace {

using SeasonLevels = SideModes;

TEST_F(SeasonLevels, ALevelOfTheSeasonUncoversItsPiece) {
    Start(2);
    // Months count from 0 and years from 1900, so this is 12 June 2026, within a season.
    Clock::Set(Clock::FromLocal({.tm_mday = 12, .tm_mon = 5, .tm_year = 126}));
    GoHome(80);
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnOnlineLevelModel", "OnlineLevelUI/btnStart"));
    ASSERT_TRUE(TapTo("OnlineLevelUI/btnStart", "OnlineLevelPuzzleUI/btnStart"));
    EXPECT_EQ(game->driver.TextOf("texPro"), "0/9");
    ASSERT_TRUE(game->TapUntil("OnlineLevelPuzzleUI/btnStart", [&] { return game->IsReady(); }));
    // A loss comes first, so the single piece at the end must be due to the win alone.
    ASSERT_NO_FATAL_FAILURE(LoseAndTryAgain());
    ASSERT_TRUE(game->Win());
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "OnlineLevelPuzzleUI/btnStart"));
    EXPECT_EQ(game->driver.TextOf("texPro"), "1/9");
}

TEST(Seasons, ComeFourTimesAYear) {
    const Game game(2);
    std::map<Season::Phase, int> days;
    for (int day = 1; day <= 365; ++day) {
        // Noon keeps each sample away from the change of day, and adding day - 1 makes day 1 the
        // first of January.
        const DateTime noon = UtilityWays::Date(2027, 1, 1, 12) + std::chrono::days(day - 1);
        const std::optional<Season> season = FindSeason(noon);
        // Days without a season count as hidden. The expected 12 announced and 88 running days
        // leave 265 of the 365 for the other phases.
        ++days[season ? season->At(noon) : Season::Phase::Hidden];
    }
    EXPECT_EQ(days[Season::Phase::Announced], 4 * 3);
    EXPECT_EQ(days[Season::Phase::Running], 4 * 22);
}

TEST(Seasons, LookingAtASeasonDoesNotChangeTheSave) {
    const Game game(2);
    const auto look = [] {
        // The refresh is part of the look, so any change it makes to the data a minute later would
        // show in the text.
        OnlineALevelCtrl::Instance().RefreshSeason();
        return Tools::Json::ToJson(DataManagerPool::Of<OnlineALevelManager>().data);
    };
    for (const int month : {4, 6}) {
        Clock::Set(Clock::FromLocal({.tm_mday = 15, .tm_mon = month - 1, .tm_year = 126}));
        const std::string before = look();
        Clock::Advance(60);
        EXPECT_EQ(look(), before)
            << "looking must not change the save, or it would replace progress from another device";
    }
}

TEST(Seasons, EachStartsFromScratchAndKeepsFinishedPictures) {
    Game game(2);
    const auto levelsOn = [](int year, int month) {
        Clock::Set(Clock::FromLocal({.tm_mday = 15, .tm_mon = month - 1, .tm_year = year - 1900}));
        OnlineALevelCtrl::Instance().RefreshSeason();
        int levels = 0;
        // Adds up the levels still to be won: all levels of a chapter less those completed.
        for (const auto& chapter : OnlineALevelCtrl::Instance().Chapters())
            levels += chapter.config->levelNum - chapter.comLevelNum;
        return levels;
    };
    EXPECT_EQ(levelsOn(2026, 6), 34);
    // Nine wins finish the first picture, so the collection gets one entry and 34 - 9 = 25 levels
    // remain. A year later the count is 34 again, but the picture stays.
    for (int level = 1; level <= 9; ++level) {
        OnlineALevelCtrl::Instance().Select(level);
        OnlineALevelCtrl::Instance().ComOneLevel();
    }
    ASSERT_EQ(OnlineALevelCtrl::Instance().Collection().size(), 1u);
    EXPECT_EQ(OnlineALevelCtrl::Instance().Collection()[0].GetDayStr_Dot(), "2026.06.15");
    EXPECT_EQ(levelsOn(2026, 6), 25);
    EXPECT_EQ(levelsOn(2027, 6), 34) << "the same season must have new levels a year later";
    EXPECT_EQ(OnlineALevelCtrl::Instance().Collection().size(), 1u);
}

}  // namespace
}  // namespace watersort
