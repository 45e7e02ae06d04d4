/*
 * Turns the date texts of the season table into times and finds the season that matters at a given
 * moment. FindSeason builds a Season from a row, whose methods then derive phase and countdown.
 * The caller passes the current time in.
 */
#include "watersort/extras/seasons/season_calendar.h"

#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "engine/core/console.h"
#include "engine/core/strings.h"

#include <algorithm>
#include <array>

namespace watersort {

std::optional<DateTime> ParseConfigDate(std::string_view text) {
    const auto parts = Split(text, '/');
    std::array<int, 6> numbers{};
    bool isRight = parts.size() == numbers.size();
    for (size_t i = 0; isRight && i < numbers.size(); ++i) {
        const auto number = ParseNumber<int>(parts[i]);
        isRight = number.has_value();
        numbers[i] = number.value_or(0);
    }
    const auto [year, month, day, hour, minute, second] = numbers;
    // The parts may all be numbers and still name no real day: 2026/2/30 is refused here.
    if (isRight && std::chrono::year_month_day(std::chrono::year(year) / month / day).ok())
        return UtilityWays::Date(year, month, day, hour, minute, second);
    Console::Error("Error：时间配置错误:{}", text);
    return std::nullopt;
}

Season::Phase Season::At(DateTime now) const {
    // Both limits belong to the season: it is Announced at the very moment of `announced` and
    // still Running at that of `ends`.
    if (now < announced || now > ends) return Phase::Hidden;
    return now < begins ? Phase::Announced : Phase::Running;
}

int Season::SecondsLeft(DateTime now) const {
    // Rounds down, so 1.9 seconds count as 1, and stays at 0 after the end.
    return int(
        std::max<int64_t>(0, std::chrono::floor<std::chrono::seconds>((now < begins ? begins : ends) - now).count()));
}

std::optional<Season> FindSeason(DateTime now) {
    for (const OnlineLvActivityConfig& row : TableOf<OnlineLvActivityConfig>()) {
        const auto announced = ParseConfigDate(row.ActivityPreData), begins = ParseConfigDate(row.ActivityStartData),
                   ends = ParseConfigDate(row.ActivityEndData);
        // The first row that isn't over wins, so the rows must be in order of time. Rows with an
        // unreadable date are passed over.
        if (announced && begins && ends && now <= *ends) return Season{&row, *announced, *begins, *ends};
    }
    return std::nullopt;
}

}  // namespace watersort
