#pragma once
#include "engine/core/clock.h"
#include "framework/time/date_time.h"

namespace framework {

/// For time left and for moments that are saved, where LocalNow is for days. That jumps when the player travels, and
/// twice a year; this runs on evenly, in the time zone of his first start. Takes milliseconds since 1970 UTC.
DateTime EvenTime(int64_t wallTime);
inline DateTime EvenNow() { return EvenTime(Clock::WallTime()); }

}  // namespace framework
