#pragma once
#include "engine/core/clock.h"
#include "framework/time/date_time.h"

namespace framework {

/// Converts milliseconds since 1970 UTC to the time zone of the player's first start. Use it for countdowns and saved
/// times, since it runs evenly. For days use LocalNow, which jumps when the player travels and when summer time begins
/// or ends.
DateTime FixedZoneTime(int64_t wallTime);
inline DateTime FixedZoneNow() { return FixedZoneTime(Clock::WallTime()); }

}  // namespace framework
