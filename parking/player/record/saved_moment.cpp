/*
 * Converts between moments and their saved text; reading takes just the day.
 */
#include "parking/player/record/saved_moment.h"

#include <fmt/format.h>

#include <cstdio>

namespace parking {

std::optional<std::chrono::year_month_day> ReadDay(const std::string& text) {
    int month = 0, day = 0, year = 0;
    // Stops after the third number, so the time behind the date is ignored.
    if (std::sscanf(text.c_str(), "%d/%d/%d", &month, &day, &year) != 3) return std::nullopt;
    const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(unsigned(month)),
                                           std::chrono::day(unsigned(day))};
    // Rejects days that don't exist, such as 2/30/2026.
    return date.ok() ? std::optional(date) : std::nullopt;
}

std::string WriteMoment(DateTime time) {
    const std::tm moment = ToCalendar(time);
    // Hour 0 becomes 12 AM, 12 stays 12 PM and 13 becomes 1 PM.
    const int hour = moment.tm_hour % 12;
    return fmt::format("{}/{}/{} {}:{:02}:{:02} {}", moment.tm_mon + 1, moment.tm_mday, moment.tm_year + 1900,
                       hour == 0 ? 12 : hour, moment.tm_min, moment.tm_sec, moment.tm_hour < 12 ? "AM" : "PM");
}

}  // namespace parking
