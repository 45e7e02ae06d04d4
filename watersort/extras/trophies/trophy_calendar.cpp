/*
 * Gives each day of the calendar a level and records which days are won. LevelOf returns the level
 * begun today or draws an unplayed row of the right kind and grade and notes it; Win then drops
 * that note and marks both row and day as done. All state lies in the TrophyDays passed to the
 * constructor, which must outlive the calendar. The const methods change it too, through the
 * reference. Days are stored and compared as text, so each entry must be written with DayText.
 */
#include "watersort/extras/trophies/trophy_calendar.h"

#include "common/tables/table.h"
#include "engine/core/console.h"
#include "engine/core/strings.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/extras/trophies/trophy_config.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
/// Returns the column with the grades for a kind of board.
int TrophyLevelDiffConfig::* GradeOf(DiffType kind) {
    switch (kind) {
        case DiffType::FifWater: return &TrophyLevelDiffConfig::fifDiffIndex;
        case DiffType::MutliCups: return &TrophyLevelDiffConfig::mulDiffIndex;
        case DiffType::Mask: return &TrophyLevelDiffConfig::maskDiffIndex;
        default: return &TrophyLevelDiffConfig::nomalDiffIndex;
    }
}
/// Returns the kind of the table rows to use. Levels with hidden colours use plain rows.
DiffType RowsFor(DiffType kind) { return kind == DiffType::Mask ? DiffType::Normal : kind; }

// The slash at the end keeps months apart: "2026/1/" doesn't match a day like "2026/12/5".
std::string MonthText(Month month) { return fmt::format("{}/{}/", month.year, month.month); }
std::string DayText(Day day) { return MonthText(MonthOf(day)) + std::to_string(DayOfMonth(day)); }

/// Whether a day has a special level. These are the first days of each week, as many as the setting has entries.
bool IsSpecial(Day day) {
    // With two entries, weekdays 0 and 1 are special. NextKindOf divides by the size of
    // TrophySpeLvTypeRank, so an empty list must give false here.
    return !Setting().TrophySpeLvTypeRank.empty() && WeekdayOf(day) < int(Setting().TrophySpeLvTime.size());
}
}  // namespace

Month TrophyCalendar::FirstMonth() {
    const std::vector<int>& first = Setting().TrophyChalMinTime;
    // Without a year and a month in the setting, the calendar begins with the current month.
    return first.size() > 1 ? Month{first[0], first[1]} : MonthOf(Today());
}

// ---- days

bool TrophyCalendar::IsWon(Day day) const {
    return std::ranges::find(days.alreadyComDataInfos, DayText(day)) != days.alreadyComDataInfos.end();
}
bool TrophyCalendar::IsOpen(Day day) { return day <= Today() && day >= FirstOf(FirstMonth()); }

bool TrophyCalendar::IsFull(Month month) const {
    const auto inMonth = [text = MonthText(month)](const std::string& day) { return day.starts_with(text); };
    // Comparing the count with the length of the month works because Win enters no day twice.
    return std::ranges::count_if(days.alreadyComDataInfos, inMonth) == DaysIn(month);
}

Day TrophyCalendar::LatestUnwonDay() const {
    // IsOpen ends the loop at the first month of the calendar.
    for (Day day = Today(); IsOpen(day); --day)
        if (!IsWon(day)) return day;
    return Today();
}

std::optional<Day> TrophyCalendar::FirstUnwonDayOf(Month month) const {
    for (Day day = FirstOf(month); IsOpen(day) && MonthOf(day) == month; ++day)
        if (!IsWon(day)) return day;
    return std::nullopt;
}

void TrophyCalendar::Win(const TrophyDay& won) const {
    AddOnce(days.curAlreadyComLevelIndexs, won.level);
    Forget(won.day);
    if (!IsWon(won.day)) days.alreadyComDataInfos.push_back(DayText(won.day));
}

// ---- levels

std::optional<TrophyDay> TrophyCalendar::Find(Day day) const {
    // Notes from an earlier date no longer count. They stay in the list until LevelOf clears it.
    if (ReadDate(days.curLevelDate) != Today()) return std::nullopt;
    for (const std::string& text : days.alreadyUnlockDataInfos) {
        const std::vector<std::string_view> parts = Split(text, '_');
        if (parts.size() == 3 && parts[0] == DayText(day))
            return TrophyDay{day, ParseNumber<int>(parts[1]).value_or(0), ParseNumber<int>(parts[2]).value_or(0)};
    }
    return std::nullopt;
}

void TrophyCalendar::Forget(Day day) const {
    // Without the underscore, forgetting "2026/3/1" would also erase the entry of "2026/3/15".
    std::erase_if(days.alreadyUnlockDataInfos,
                  [text = DayText(day) + "_"](const std::string& each) { return each.starts_with(text); });
}

TrophyDay TrophyCalendar::LevelOf(Day day, const LevelTable& levels, int reachedLevel) const {
    const std::optional<TrophyDay> begun = Find(day);
    if (const auto row = levels.find(begun ? begun->level : 0); row != levels.end()) {
        // The note holds no kind, so it is worked out again from the row and the weekday.
        const DiffType kind = row->second.BoardKind();
        const bool isMask = IsSpecial(day) && kind == RowsFor(DiffType::Mask);  // no other special board is a plain row
        return {day, begun->level, begun->cycle, isMask ? DiffType::Mask : kind};
    }
    // Must come before the new note is added, or Find would ignore it and the day would get
    // another level on the next call.
    if (ReadDate(days.curLevelDate) != Today()) {
        days.alreadyUnlockDataInfos.clear();
        days.curLevelDate = WriteDate(Today());
    }

    // This moves the turn of the special kinds on, so it is called only when a new level is drawn.
    const DiffType kind = NextKindOf(day);
    std::vector<int> rows = Candidates(kind, levels, reachedLevel);
    if (rows.empty()) {
        // All fitting rows were played. The next cycle begins, and only the rows of this kind
        // become available again, along with ids that are no longer in the table.
        ++CycleOf(kind);
        std::erase_if(days.curAlreadyComLevelIndexs, [&](int id) {
            const auto played = levels.find(id);
            return played == levels.end() || played->second.BoardKind() == RowsFor(kind);
        });
        rows = Candidates(kind, levels, reachedLevel);
    }
    // Still empty if no row has a fitting grade. Then the first row of the table is used, whatever
    // its kind.
    if (rows.empty()) Console::Error("关卡配置有误");
    const TrophyDay level{day, rows.empty() ? levels.begin()->first : RandomHelper::Pick(rows), CycleOf(kind), kind};
    // A day may have an old note whose row has left the table; it has only one note after this.
    Forget(day);
    days.alreadyUnlockDataInfos.push_back(fmt::format("{}_{}_{}", DayText(day), level.level, level.cycle));
    return level;
}

std::vector<int> TrophyCalendar::Candidates(DiffType kind, const LevelTable& levels, int reachedLevel) const {
    std::vector<int> grades, rows;
    // Grades add up with progress: with rows for levels 1, 50 and 100, a player at level 60 gets
    // the grades of the first two.
    for (const TrophyLevelDiffConfig& row : TableOf<TrophyLevelDiffConfig>())
        if (row.levelIndex <= reachedLevel) AddOnce(grades, row.*GradeOf(kind));
    for (const auto& [id, level] : levels)
        if (level.BoardKind() == RowsFor(kind) && Has(grades, level.levelDiffId) &&
            !Has(days.curAlreadyComLevelIndexs, id))
            rows.push_back(id);
    return rows;
}

int& TrophyCalendar::CycleOf(DiffType kind) const {
    // Returns a reference, so that LevelOf can raise the saved counter. Plain boards and those
    // with hidden colours use the same rows and therefore share one counter.
    if (kind == DiffType::FifWater) return days.curCirMixParam_Fif;
    return kind == DiffType::MutliCups ? days.curCirMixParam_mul : days.curCirMixParam_Noraml;
}

/// Returns the kind of board for a day. Special kinds take turns.
DiffType TrophyCalendar::NextKindOf(Day day) const {
    if (!IsSpecial(day)) return DiffType::Normal;
    const std::vector<int>& kinds = Setting().TrophySpeLvTypeRank;
    // Wraps around: with three kinds, index 2 is followed by 3 % 3 = 0. As the saved index begins
    // at 0, the first special level has the kind at index 1 if there are several.
    const size_t next = (size_t(days.lastSpecialLevelT) + 1) % kinds.size();
    days.lastSpecialLevelT = int(next);
    return DiffType(kinds[next]);
}

}  // namespace watersort
