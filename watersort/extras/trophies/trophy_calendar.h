#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/tools/days.h"

#include <optional>
#include <vector>

namespace watersort {

/// The level that a day was given.
struct TrophyDay {
    Day day = 0;
    int level = 0;  ///< its row
    int cycle = 0;  ///< deals other colours
    DiffType kind = DiffType::Normal;
};
DESCRIBE(TrophyDay, day, level, cycle, kind)

/// Rows of one kind come round again when all were played.
struct TrophyPool {
    std::vector<int> played;
    int cycle = 0;
};
DESCRIBE(TrophyPool, played, cycle)

struct TrophyDays {
    std::vector<Day> won;
    std::vector<TrophyDay> chosen;  ///< levels that were begun today
    Day chosenOn = 0;
    TrophyPool normal, fiveUnits, manyTubes;
    int lastSpecialKind = 0;  ///< place in the row of special kinds
};
DESCRIBE(TrophyDays, won, chosen, chosenOn, normal, fiveUnits, manyTubes, lastSpecialKind)

/// The calendar: a level for each day from its first month up to today, and a trophy for each full month.
class TrophyCalendar {
public:
    explicit TrophyCalendar(TrophyDays& days) : days(days) {}

    static Month FirstMonth();

    bool IsWon(Day day) const;
    bool IsFull(Month month) const;
    /// It can be played: no day to come, and none before the first month.
    static bool IsOpen(Day day);
    /// It was begun today, which makes a day of an older month free.
    bool IsBegun(Day day) const { return Find(day); }

    /// Today, or the latest day before it that is still to be won.
    Day Latest() const;
    /// The first day of a month that is still to be won; none in a full one.
    std::optional<Day> FirstIn(Month month) const;

    /// The level of a day. It stays the same until midnight.
    const TrophyDay& LevelOf(Day day, const LevelTable& levels, int reachedLevel) const;
    void Win(const TrophyDay& won) const;

private:
    const TrophyDay* Find(Day day) const;
    DiffType KindOf(Day day) const;
    TrophyPool& PoolOf(DiffType kind) const;
    std::vector<int> Candidates(DiffType kind, const LevelTable& levels, int reachedLevel) const;

    TrophyDays& days;
};

}  // namespace watersort
