#pragma once
#include "framework/framework.h"

#include <chrono>
#include <cstdint>
#include <ctime>

namespace framework {

/// A moment as the calendar and the clock on the player's wall show it. It knows no time zone, so it must not be
/// compared with the time of a server.
using DateTime = std::chrono::local_time<std::chrono::milliseconds>;

/// Saved times are counted from here.
constexpr DateTime epoch = std::chrono::local_days(std::chrono::year(1970) / 1 / 1) + std::chrono::hours(8);

DateTime LocalNow();
/// Of a moment of the wall clock, in milliseconds.
DateTime LocalTime(int64_t wallTime);
/// Whole days since 1970: records hold and compare them.
int DayNumber(DateTime time);
std::tm ToCalendar(DateTime time);

}  // namespace framework
