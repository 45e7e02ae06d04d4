#pragma once
#include "common/base/utility_ways.h"
#include "watersort/watersort.h"

#include <algorithm>
#include <climits>

namespace watersort {

// Timers that also run while the game is closed. Their timestamps, in milliseconds, are fields of saved records. These
// functions update the fields, and the caller has to save the record.

/// Returns how many whole units of time have passed since the timestamp, and advances it by them. 0 and times in the
/// future count as the current time, so that setting the clock back has no effect.
inline int PassedTime(int64_t& since, int unitSeconds = 1) {
    const int64_t now = UtilityWays::GetCurTimeSpan(), unit = int64_t(unitSeconds) * 1000;
    if (since <= 0 || since > now) since = now;
    const int64_t passed = (now - since) / unit;
    since += passed * unit;
    return int(std::min<int64_t>(passed, INT_MAX / 2 / unitSeconds));
}

/// Updates a countdown: subtracts the time since `countedTo` from `seconds`, down to 0. Returns the remaining seconds.
inline int RunDown(int& seconds, int64_t& countedTo) {
    seconds = std::max(seconds - PassedTime(countedTo), 0);
    return seconds;
}

/// A countdown that is not saved.
struct Countdown {
    int left = 0;
    int64_t seenAt = 0;

    void Start(int seconds) {
        left = seconds;
        seenAt = UtilityWays::GetCurTimeSpan();
    }
    /// Returns the remaining seconds.
    int Left() { return RunDown(left, seenAt); }
};

}  // namespace watersort
