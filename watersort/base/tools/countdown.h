#pragma once
#include "common/base/utility_ways.h"
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <algorithm>

namespace watersort {

/// Seconds that run down by the calendar, also while the game is closed. A clock that was set back neither costs nor
/// gives any. It lies in a saved record; whoever looks at it saves that.
struct Countdown {
    int left = 0;
    int64_t seenAt = 0;  ///< milliseconds

    void Start(int seconds) {
        left = seconds;
        seenAt = UtilityWays::GetCurTimeSpan();
    }
    /// After this look.
    int Left() {
        const int64_t now = UtilityWays::GetCurTimeSpan(), passed = std::max<int64_t>(0, (now - seenAt) / 1000);
        seenAt = now < seenAt ? now : seenAt + passed * 1000;
        left = int(std::max<int64_t>(0, left - passed));
        return left;
    }
};
DESCRIBE(Countdown, left, seenAt)

}  // namespace watersort
