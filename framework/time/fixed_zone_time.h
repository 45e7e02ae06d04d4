#pragma once
#include "engine/core/clock.h"
#include "framework/time/date_time.h"

namespace framework {

/// Returns a time for countdowns and saved times, which runs evenly in the time zone of the player's first start. For
/// days use LocalNow, which jumps when the player travels and when summer time begins or ends. Takes milliseconds since
/// 1970 UTC.
DateTime FixedZoneTime(int64_t wallTime);
inline DateTime FixedZoneNow() { return FixedZoneTime(Clock::WallTime()); }

}  // namespace framework
