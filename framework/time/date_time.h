#pragma once
#include "framework/framework.h"

#include <chrono>
#include <cstdint>
#include <ctime>

namespace framework {

/// A local date and time, as the player's calendar and clock show it. It has no time zone, so never compare it with a
/// server's time.
using DateTime = std::chrono::local_time<std::chrono::milliseconds>;

/// The time from which saved times are counted: 8:00 on 1 January 1970.
constexpr DateTime epoch = std::chrono::local_days(std::chrono::year(1970) / 1 / 1) + std::chrono::hours(8);

DateTime LocalNow();
/// Converts milliseconds since 1970 UTC to the player's local time.
DateTime LocalTime(int64_t wallTime);
/// Returns the whole days since 1970. Records store and compare them.
int DayNumber(DateTime time);
std::tm ToCalendar(DateTime time);

}  // namespace framework
