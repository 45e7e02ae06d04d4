#include "watersort/extras/trophies/trophy_calendar.h"

#include "common/tables/table.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/extras/trophies/trophy_config.h"

#include <algorithm>

namespace watersort {

namespace {
/// The columns of grades and the rows of levels that belong to a kind of board.
int TrophyLevelDiffConfig::* GradeOf(DiffType kind) {
    switch (kind) {
        case DiffType::FifWater: return &TrophyLevelDiffConfig::fifDiffIndex;
        case DiffType::MutliCups: return &TrophyLevelDiffConfig::mulDiffIndex;
        case DiffType::Mask: return &TrophyLevelDiffConfig::maskDiffIndex;
        default: return &TrophyLevelDiffConfig::nomalDiffIndex;
    }
}
bool IsOfKind(const LevelConfig& level, DiffType kind) {
    const bool hasFiveUnits = level.cupWaterNum == 5, hasManyTubes = level.Difficult == int(DiffType::MutliCups);
    if (kind == DiffType::FifWater) return hasFiveUnits;
    return !hasFiveUnits && hasManyTubes == (kind == DiffType::MutliCups);
}
}  // namespace

Month TrophyCalendar::FirstMonth() {
    const std::vector<int>& first = Setting().TrophyChalMinTime;
    return first.size() > 1 ? Month{first[0], first[1]} : MonthOf(Today());
}

// ---- days

bool TrophyCalendar::IsWon(Day day) const { return Has(days.won, day); }
bool TrophyCalendar::IsOpen(Day day) { return day <= Today() && day >= FirstOf(FirstMonth()); }

bool TrophyCalendar::IsFull(Month month) const {
    const auto inMonth = [&](Day day) { return MonthOf(day) == month; };
    return std::ranges::count_if(days.won, inMonth) == DaysIn(month);
}

Day TrophyCalendar::Latest() const {
    for (Day day = Today(); IsOpen(day); --day)
        if (!IsWon(day)) return day;
    return Today();
}

std::optional<Day> TrophyCalendar::FirstIn(Month month) const {
    for (Day day = FirstOf(month); IsOpen(day) && MonthOf(day) == month; ++day)
        if (!IsWon(day)) return day;
    return std::nullopt;
}

void TrophyCalendar::Win(const TrophyDay& won) const {
    AddOnce(PoolOf(won.kind).played, won.level);
    std::erase_if(days.chosen, [&](const TrophyDay& each) { return each.day == won.day; });
    AddOnce(days.won, won.day);
}

// ---- levels

const TrophyDay* TrophyCalendar::Find(Day day) const {
    if (days.chosenOn < Today()) return nullptr;
    const auto found = std::ranges::find(days.chosen, day, &TrophyDay::day);
    return found == days.chosen.end() ? nullptr : &*found;
}

const TrophyDay& TrophyCalendar::LevelOf(Day day, const LevelTable& levels, int reachedLevel) const {
    if (const TrophyDay* chosen = Find(day)) return *chosen;
    if (days.chosenOn < Today()) days.chosen.clear();
    days.chosenOn = std::max(days.chosenOn, Today());

    const DiffType kind = KindOf(day);
    TrophyPool& pool = PoolOf(kind);
    std::vector<int> rows = Candidates(kind, levels, reachedLevel);
    if (rows.empty()) {
        ++pool.cycle;
        pool.played.clear();
        rows = Candidates(kind, levels, reachedLevel);
    }
    const int row = rows.empty() ? levels.begin()->first : RandomHelper::Pick(rows);
    return days.chosen.emplace_back(TrophyDay{day, row, pool.cycle, kind});
}

std::vector<int> TrophyCalendar::Candidates(DiffType kind, const LevelTable& levels, int reachedLevel) const {
    std::vector<int> grades, rows;
    for (const TrophyLevelDiffConfig& row : TableOf<TrophyLevelDiffConfig>())
        if (row.levelIndex <= reachedLevel) AddOnce(grades, row.*GradeOf(kind));
    for (const auto& [id, level] : levels)
        if (IsOfKind(level, kind) && Has(grades, level.levelDiffId) && !Has(PoolOf(kind).played, id))
            rows.push_back(id);
    return rows;
}

TrophyPool& TrophyCalendar::PoolOf(DiffType kind) const {
    if (kind == DiffType::FifWater) return days.fiveUnits;
    return kind == DiffType::MutliCups ? days.manyTubes : days.normal;
}

/// The first days of a week, as many as the settings have entries, bring special boards in turn.
DiffType TrophyCalendar::KindOf(Day day) const {
    const std::vector<int>& kinds = Setting().TrophySpeLvTypeRank;
    if (kinds.empty() || WeekdayOf(day) >= int(Setting().TrophySpeLvTime.size())) return DiffType::Normal;
    days.lastSpecialKind = (days.lastSpecialKind + 1) % int(kinds.size());
    return DiffType(kinds[size_t(days.lastSpecialKind)]);
}

}  // namespace watersort
