#pragma once
#include "framework/time/time_helper.h"
#include "parking/parking.h"

namespace parking {

/// Formats a remaining time, as "04:59" or "1:00:00".
inline std::string ToClock(int seconds) {
    constexpr int minute = 60, hour = 60 * minute;
    if (seconds >= hour) return TimeHelper::ToHHMMSS(seconds);
    return TimeHelper::ToMMSS(std::array{seconds / minute, seconds % minute});
}

}  // namespace parking
