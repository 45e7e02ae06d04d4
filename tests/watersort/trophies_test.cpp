/*
 * Tests a calendar with one level per day, first through its classes and then on its screens. The
 * first test wins a whole month in a local TrophyDays, copies that into the saved data and lets
 * TrophyLevelCtrl finish the month there. Its steps build on each other while the date moves on.
 * The second test plays by tapping, and then moves the clock to see which day and month the page
 * shows.
 */
#include "tests/watersort/side_modes.h"
#include "watersort/base/level_tables/lazy_level_table.h"

#include <map>
#include <set>

namespace watersort {
namespace {

using TrophyPage = AlternativeModes;

TEST(Trophies, AFullMonthOfTheCalendarIsATrophy) {
    Game game(2);
    GoToDay(40);  // 2026-04-10
    TrophyDays days;
    const TrophyCalendar calendar(days);
    const LazyLevelTable table(LevelConfigType::TrophyLevelConfig);
    const LevelTable& levels = table.Rows();
    const Month march{2026, 3}, april{2026, 4};
    EXPECT_FALSE(TrophyCalendar::IsOpen(Today() + 1));
    EXPECT_FALSE(TrophyCalendar::IsOpen(FirstOf({2025, 12})));
    EXPECT_EQ(calendar.LatestUnwonDay(), Today());

    std::set<std::pair<int, int>> boards;
    // Only a win moves the first unwon day on, so this runs once for each of the 31 days of March
    // and ends on nullopt.
    while (const std::optional<Day> day = calendar.FirstUnwonDayOf(march)) {
        EXPECT_FALSE(calendar.IsFull(march));
        const TrophyDay level = calendar.LevelOf(*day, levels, 60);
        EXPECT_TRUE(calendar.IsBegun(*day));
        EXPECT_EQ(calendar.LevelOf(*day, levels, 60).level, level.level);
        // A level number may return if its cycle differs; the pair must be unique.
        EXPECT_TRUE(boards.insert({level.level, level.cycle}).second) << "each day must have a different board";
        EXPECT_EQ(level.kind == DiffType::Normal, WeekdayOf(*day) != 0);
        calendar.Win(level);
        // The repeated win must not add a second entry: the erase of 2026/3/1 below has to remove
        // exactly one.
        calendar.Win(level);
    }
    EXPECT_TRUE(calendar.IsFull(march));
    EXPECT_EQ(calendar.FirstUnwonDayOf(april), FirstOf(april));

    TropyLevelData& saved = DataManagerPool::Of<TrophyLevelManager>().data;
    static_cast<TrophyDays&>(saved) = days;
    EXPECT_EQ(std::erase(saved.alreadyComDataInfos, "2026/3/1"), 1u);
    // March now lacks only its first day. ComOneLevel() wins the day in `played`, which makes the
    // month full again.
    saved.played = {.day = FirstOf(march)};
    TrophyLevelCtrl::Instance().ComOneLevel();
    EXPECT_EQ(TrophyLevelCtrl::Instance().TakeFullMonth(), march) << "the finished month must be shown to the player";
    EXPECT_EQ(TrophyLevelCtrl::Instance().TakeFullMonth(), std::nullopt);

    std::map<Day, DiffType> sundays;
    for (const int visit : {1, 2})
        for (Day day = FirstOf({2026, 2}); day < FirstOf(march); day += 7) {
            const DiffType kind = calendar.LevelOf(day, levels, 60).kind;
            // emplace keeps the kind found on the first visit, so the second visit is compared
            // with it. February 1, 2026 is a Sunday, and steps of 7 lead to the 8th, 15th and
            // 22nd.
            EXPECT_EQ(sundays.emplace(day, kind).first->second, kind) << "visit " << visit;
        }

    calendar.LevelOf(Today(), levels, 60);
    GoToDay(41);
    EXPECT_FALSE(calendar.IsBegun(Today() - 1)) << "a level that was begun must be dropped at midnight";

    TrophyLevelCtrl::Instance().Play(Today());
    std::vector<int>& withTube = DataManagerPool::Of<AddCupManager>().data.useAddCupLevels;
    // A reference into the saved data, so the loop sees what Play() removes: the key stays on day
    // 41 and is gone on day 42.
    withTube = {LevelControl::Instance().CurLevelKey()};
    for (const int day : {41, 42}) {
        GoToDay(day);
        TrophyLevelCtrl::Instance().Play(Today());
        EXPECT_EQ(withTube.empty(), day == 42) << "an extra tube belongs to the board for which it was given";
    }
}

TEST_F(TrophyPage, TheCalendarIsAPageThatLeadsToTheTrophies) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("TrophyChallUnlockPopUI/btnOK", 51, LevelModelType::TrophyChallLevel));
    ASSERT_TRUE(TapTo("btnTroChall", "TrophyChaIntroUI/btnBack"));
    ASSERT_TRUE(game->TapUntil("TrophyChaIntroUI/btnBack", [&] { return !game->driver.IsShown("TrophyChaIntroUI"); }));
    ASSERT_TRUE(Shows("TrophyChall_insertUI/btnStart"));
    ASSERT_TRUE(TapTo("TrophyChall_insertUI/btnTrophy", "TrophyRewardContent"));
    ASSERT_TRUE(TapTo("btnTroChall", "TrophyChall_insertUI/btnStart"));
    ASSERT_TRUE(game->TapUntil("TrophyChall_insertUI/btnStart", [&] { return game->IsReady(); }));
    ASSERT_NO_FATAL_FAILURE(Interrupt());
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->Win());
    // The game ends between the win and the tap on btnNext, yet the coins must be paid exactly
    // once.
    Kill();
    ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
    ASSERT_TRUE(TapTo("GameSettleUI/btnNext", "TrophyChall_insertUI/objWon"));
    EXPECT_TRUE(TrophyLevelCtrl::Instance().Calendar().IsWon(Today()));
    constexpr double day = 86400;
    Clock::Advance(day);
    game->driver.Run(2);
    EXPECT_TRUE(game->driver.IsShown("TrophyChall_insertUI/btnStart")) << "the level of the new day must be offered";

    const Month full = MonthOf(Today());
    const TrophyCalendar calendar = TrophyLevelCtrl::Instance().Calendar();
    for (Day each = FirstOf(full); MonthOf(each) == full; ++each) calendar.Win({.day = each});
    // No month is longer than 31 days, so this leaves the full month from whichever day it starts.
    Clock::Advance(31 * day);
    game->driver.Run(2);
    ASSERT_TRUE(TapTo("TrophyChall_insertUI/btnPre", "TrophyChall_insertUI/objWon"));
    Clock::Advance(day);
    game->driver.Run(2);
    EXPECT_TRUE(game->driver.IsShown("TrophyChall_insertUI/objWon"))
        << "the new day must not change the month that the player is looking at";
}

}  // namespace
}  // namespace watersort
