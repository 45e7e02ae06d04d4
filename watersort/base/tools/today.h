#pragma once
#include "common/base/utility_ways.h"
#include "framework/time/time_helper.h"
#include "watersort/watersort.h"

#include <chrono>
#include <cstdint>

namespace watersort {

// Some records store a day as its first and its last millisecond.

/// Stores the first and the last millisecond of the current day.
inline void KeepToday(int64_t& first, int64_t& last) {
    const DateTime today = std::chrono::floor<std::chrono::days>(UtilityWays::GetCurDataTime());
    first = TimeHelper::ToTimestampLong(today);
    last = TimeHelper::ToTimestampLong(today + std::chrono::days(1)) - 1;
}
/// Returns the current time in milliseconds, for comparison with the values that KeepToday() stores.
inline int64_t CurrentTimestamp() { return TimeHelper::ToTimestampLong(UtilityWays::GetCurDataTime()); }
/// Returns whether the current time is between two values that KeepToday() has stored.
inline bool IsToday(int64_t first, int64_t last) {
    const int64_t now = CurrentTimestamp();
    return now >= first && now <= last;
}

}  // namespace watersort
