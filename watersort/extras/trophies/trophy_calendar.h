#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/tools/days.h"

#include <optional>
#include <string>
#include <vector>

namespace watersort {

/// The level that belongs to a day of the calendar.
struct TrophyDay {
    Day day = 0;
    int level = 0;  ///< table row of the level
    int cycle = 0;  ///< how often the table rows were repeated; changes the colours
    DiffType kind = DiffType::Normal;
};
DESCRIBE(TrophyDay, day, level, cycle, kind)

struct TrophyDays {
    std::vector<std::string> alreadyComDataInfos;     ///< the days that are won, as "2026/3/5"
    std::vector<std::string> alreadyUnlockDataInfos;  ///< levels started today, as "2026/3/5_37_2": day, row and cycle
    std::vector<int> curLevelDate;                    ///< date of alreadyUnlockDataInfos: year, month, day

    // The rows of a kind are repeated when all of them were played.
    std::vector<int> curAlreadyComLevelIndexs;
    int curCirMixParam_Noraml = 0, curCirMixParam_Fif = 0, curCirMixParam_mul = 0;
    int lastSpecialLevelT = 0;  ///< last special kind of board, as an index of Setting().TrophySpeLvTypeRank
};

/// The calendar: a level for each day from its first month up to today, and a trophy for each full month.
class TrophyCalendar {
public:
    explicit TrophyCalendar(TrophyDays& days) : days(days) {}

    static Month FirstMonth();

    bool IsWon(Day day) const;
    bool IsFull(Month month) const;
    /// Whether the day can be played: it isn't in the future, and not before the first month.
    static bool IsOpen(Day day);
    /// Whether the day's level was started today. Then it is free, even if it belongs to an older month.
    bool IsBegun(Day day) const { return Find(day).has_value(); }

    /// Returns the latest day that isn't won, or today if all are.
    Day LatestUnwonDay() const;
    /// Returns the first day of a month that can be played and isn't won, or nothing if there is none.
    std::optional<Day> FirstUnwonDayOf(Month month) const;

    /// Returns the level of a day, which stays the same until midnight.
    TrophyDay LevelOf(Day day, const LevelTable& levels, int reachedLevel) const;
    void Win(const TrophyDay& won) const;

private:
    /// Returns the level of a day if it was started today, otherwise nothing. The kind of the level isn't set.
    std::optional<TrophyDay> Find(Day day) const;
    void Forget(Day day) const;
    DiffType NextKindOf(Day day) const;
    int& CycleOf(DiffType kind) const;
    std::vector<int> Candidates(DiffType kind, const LevelTable& levels, int reachedLevel) const;

    TrophyDays& days;
};

}  // namespace watersort
