#pragma once
#include "common/base/utility_ways.h"
#include "watersort/watersort.h"

#include <chrono>
#include <vector>

namespace watersort {

/// A calendar day as the number of days since 1970, so that records can store and compare it.
using Day = int;

struct Month {
    int year = 0, month = 0;
    auto operator<=>(const Month&) const = default;

    Month Plus(int months) const {
        const int all = year * 12 + month - 1 + months;
        return {all / 12, all % 12 + 1};
    }
};

inline Day FirstOf(Month month) {
    const auto date = std::chrono::year(month.year) / month.month / 1;
    return Day(std::chrono::local_days(date).time_since_epoch().count());
}
inline int DaysIn(Month month) { return FirstOf(month.Plus(1)) - FirstOf(month); }

inline std::chrono::year_month_day DateOf(Day day) {
    return std::chrono::year_month_day(std::chrono::local_days(std::chrono::days(day)));
}
inline Month MonthOf(Day day) { return {int(DateOf(day).year()), int(unsigned(DateOf(day).month()))}; }
inline int DayOfMonth(Day day) { return int(unsigned(DateOf(day).day())); }
/// Returns the day of the week, from 0 (Sunday) to 6 (Saturday).
inline int WeekdayOf(Day day) {
    return int(std::chrono::weekday(std::chrono::local_days(std::chrono::days(day))).c_encoding());
}

/// Returns {year, month, day}, the format used by some records.
inline std::vector<int> WriteDate(Day day) { return {MonthOf(day).year, MonthOf(day).month, DayOfMonth(day)}; }
/// Converts {year, month, day} to a Day. Returns 0 if the list is not a valid date.
inline Day ReadDate(const std::vector<int>& date) {
    if (date.size() != 3) return 0;
    const auto read = std::chrono::year(date[0]) / date[1] / date[2];
    return read.ok() ? Day(std::chrono::local_days(read).time_since_epoch().count()) : 0;
}

/// Returns the current day in the player's time zone.
inline Day Today() { return DayNumber(UtilityWays::GetCurDataTime()); }

}  // namespace watersort
