#pragma once
#include "common/base/utility_ways.h"
#include "watersort/watersort.h"

#include <algorithm>
#include <climits>

namespace watersort {

// Time that passes also while the game is closed. The moments, in milliseconds, lie in saved records; whoever looks at
// them saves that.

/// Whole units of time since that moment, which moves on with them. 0 stands for now, as does a moment to come: a clock
/// that was set back neither costs nor gives any.
inline int PassedTime(int64_t& since, int unitSeconds = 1) {
    const int64_t now = UtilityWays::GetCurTimeSpan(), unit = int64_t(unitSeconds) * 1000;
    if (since <= 0 || since > now) since = now;
    const int64_t passed = (now - since) / unit;
    since += passed * unit;
    return int(std::min<int64_t>(passed, INT_MAX / 2 / unitSeconds));
}

/// Seconds that run down, and up to when they were counted. Gives what is left of them now.
inline int RunDown(int& seconds, int64_t& countedTo) {
    seconds = std::max(seconds - PassedTime(countedTo), 0);
    return seconds;
}

/// The same for what needs no record.
struct Countdown {
    int left = 0;
    int64_t seenAt = 0;

    void Start(int seconds) {
        left = seconds;
        seenAt = UtilityWays::GetCurTimeSpan();
    }
    /// After this look.
    int Left() { return RunDown(left, seenAt); }
};

}  // namespace watersort
