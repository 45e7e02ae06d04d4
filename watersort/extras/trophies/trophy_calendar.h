#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/tools/days.h"

#include <optional>
#include <string>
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

struct TrophyDays {
    std::vector<std::string> alreadyComDataInfos;     ///< the days that are won, as "2026/3/5"
    std::vector<std::string> alreadyUnlockDataInfos;  ///< levels that were begun today: "2026/3/5_37_2", row and cycle
    std::vector<int> curLevelDate;                    ///< that today: year, month, day

    // Rows of one kind come round again when all were played.
    std::vector<int> curAlreadyComLevelIndexs;
    int curCirMixParam_Noraml = 0, curCirMixParam_Fif = 0, curCirMixParam_mul = 0;
    int lastSpecialLevelT = 0;  ///< place in the row of special kinds
};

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
    bool IsBegun(Day day) const { return Find(day).has_value(); }

    /// Today, or the latest day before it that is still to be won.
    Day Latest() const;
    /// The first day of a month that is still to be won; none in a full one.
    std::optional<Day> FirstIn(Month month) const;

    /// The level of a day. It stays the same until midnight.
    TrophyDay LevelOf(Day day, const LevelTable& levels, int reachedLevel) const;
    void Win(const TrophyDay& won) const;

private:
    /// As it is remembered; its kind isn't.
    std::optional<TrophyDay> Find(Day day) const;
    void Forget(Day day) const;
    DiffType NextKindOf(Day day) const;
    DiffType SpecialKind() const;
    int& CycleOf(DiffType kind) const;
    std::vector<int> Candidates(DiffType kind, const LevelTable& levels, int reachedLevel) const;

    TrophyDays& days;
};

}  // namespace watersort
