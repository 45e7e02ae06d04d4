/*
 * Converts between wall time in milliseconds, the local DateTime and the C calendar structure.
 * LocalTime takes the time zone from the Clock; the other conversions work on the local time
 * alone.
 */
#include "framework/time/date_time.h"

#include "engine/core/clock.h"

namespace framework {

using namespace std::chrono;

DateTime LocalNow() { return LocalTime(Clock::WallTime()); }

DateTime LocalTime(int64_t wallTime) {
    const std::tm local = Clock::ToLocal(wallTime);
    // A tm counts years from 1900 and months from 0.
    const auto day = local_days(year(local.tm_year + 1900) / (local.tm_mon + 1) / local.tm_mday);
    // The milliseconds come from wallTime, because a tm holds only whole seconds.
    return day + hours(local.tm_hour) + minutes(local.tm_min) + seconds(local.tm_sec) + milliseconds(wallTime % 1000);
}

// Rounds down to midnight, so 23:59 on 2 January 1970 gives 1 and times before 1970 give negative
// numbers.
int DayNumber(DateTime time) { return int(floor<days>(time).time_since_epoch().count()); }

std::tm ToCalendar(DateTime time) {
    const local_days day = floor<days>(time);
    const year_month_day date(day);
    const hh_mm_ss clock(time - day);
    std::tm calendar{};
    calendar.tm_year = int(date.year()) - 1900;
    calendar.tm_mon = int(unsigned(date.month())) - 1;
    calendar.tm_mday = int(unsigned(date.day()));
    calendar.tm_wday = int(weekday(day).c_encoding());
    calendar.tm_hour = int(clock.hours().count());
    calendar.tm_min = int(clock.minutes().count());
    calendar.tm_sec = int(clock.seconds().count());
    return calendar;
}

}  // namespace framework
