/*
 * Turns times and durations into numbers and texts, and runs delayed calls. The date texts go
 * through ToCalendar, and both notification methods compute a local DateTime that
 * ToSDKNotificationformat prints to the minute. Delay hands a coroutine to the UpdateManager,
 * which holds the wait.
 */
#include "framework/time/time_helper.h"

#include "engine/core/task.h"
#include "framework/updates/update_manager.h"

#include <fmt/chrono.h>

#include <algorithm>

namespace framework {

// The division drops fractions of a second towards zero.
int TimeHelper::ToTimestamp(DateTime date) { return int((date - epoch) / std::chrono::seconds(1)); }

std::string TimeHelper::ToDateTimeString(DateTime date) {
    const std::tm day = ToCalendar(date);
    return fmt::format("{:%A, %B} {}, {}", day, day.tm_mday, day.tm_year + 1900);
}

std::string TimeHelper::ToLongTimeString(DateTime date) {
    const std::tm time = ToCalendar(date);
    // Maps the hours 0 to 23 to a 12-hour clock: 0 gives 12, 12 stays 12 and 13 gives 1.
    return fmt::format("{} {}:{:%M:%S} {}", ToDateTimeString(date), (time.tm_hour + 11) % 12 + 1, time,
                       time.tm_hour < 12 ? "AM" : "PM");
}

std::string TimeHelper::ToHHMMSS(int seconds) {
    // Hours aren't split into days, so 90000 seconds give "25:00:00".
    return fmt::format("{}:{:02}:{:02}", seconds / 3600, seconds % 3600 / 60, seconds % 60);
}

std::string TimeHelper::ToDDHHMMSS(int seconds) {
    const auto [days, hours, minutes, rest] = ToDDHHMMSSByArray(seconds);
    // With at least one day left the seconds are dropped: 93784 gives "1d02h03m".
    if (days > 0) return fmt::format("{}d{:02}h{:02}m", days, hours, minutes);
    return fmt::format("{:02}h{:02}m{:02}s", hours, minutes, rest);
}

std::string TimeHelper::ToMMSS(std::span<const int> minutesAndSeconds) {
    if (minutesAndSeconds.empty()) return "";
    // A single element counts as minutes, with 00 seconds.
    return fmt::format("{:02}:{:02}", minutesAndSeconds[0], minutesAndSeconds.size() > 1 ? minutesAndSeconds[1] : 0);
}

std::array<int, 4> TimeHelper::ToDDHHMMSSByArray(int seconds) {
    return {seconds / 86400, seconds % 86400 / 3600, seconds % 3600 / 60, seconds % 60};
}

std::string TimeHelper::MSecondToString(int milliseconds) {
    const int minutes = milliseconds / 60'000, seconds = milliseconds % 60'000 / 1000, rest = milliseconds % 1000;
    if (minutes == 0) return fmt::format("{}.{:03}", seconds, rest);
    return fmt::format("{}:{:02}.{:03}", minutes, seconds, rest);
}

std::string TimeHelper::ToSDKNotificationData(float days, float hours, float minutes, float seconds) {
    double wait = 0;
    // Each amount is raised to 0 on its own, so a negative one doesn't shorten the others: -1
    // hours and 30 minutes give a wait of 30 minutes.
    for (const auto& [amount, length] : {std::pair(days, 86400.), {hours, 3600.}, {minutes, 60.}, {seconds, 1.}})
        wait += std::max(amount, 0.f) * length;
    return ToSDKNotificationformat(LocalNow() + std::chrono::milliseconds(int64_t(wait * 1000)));
}

std::string TimeHelper::ToSDKNotificationFixedData(int days, int hour, int minute, int second) {
    // Counts from today's local midnight. Only the days are clamped, so an hour of 25 lands at
    // 1:00 on the following day, and a time of day that has passed stays in the past.
    const auto today = floor<std::chrono::days>(LocalNow());
    return ToSDKNotificationformat(today + std::chrono::days(std::max(days, 0)) + std::chrono::hours(hour) +
                                   std::chrono::minutes(minute) + std::chrono::seconds(second));
}

std::string TimeHelper::ToSDKNotificationformat(DateTime date) {
    return fmt::format("{:%Y-%m-%d %H:%M}", ToCalendar(date));
}

namespace {
// Takes the handler by value, so that the coroutine keeps its own during the wait.
Task<> CallLater(float seconds, Delegate<void()> action) {
    co_await Seconds(seconds);
    action();
}
}  // namespace

void TimeHelper::Delay(float seconds, Delegate<void()> action) {
    UpdateManager::Instance().tasks.Run(&CallLater, seconds, std::move(action));
}

}  // namespace framework
