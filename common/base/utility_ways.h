#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"
#include "framework/time/date_time.h"

#include <cstdint>

namespace common {

/// The games' clock, time spans, and the animation of pop-ups.
struct UtilityWays {
    /// Returns the current time. Builds for players use the server's clock if it is available on the first call, and
    /// keep to that choice for the whole run. GetCurDataTime() uses the same clock.
    static int64_t GetCurTimeSpan();   ///< milliseconds, for countdowns: unaffected by travel and summer time
    static DateTime GetCurDataTime();  ///< the player's local time, which decides when a day begins

    static DateTime Date(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    /// Whole seconds between two moments, whichever comes first.
    static int64_t GetGapTimeSec(DateTime one, DateTime other);
    static int64_t GetCurGapTimeSec(DateTime moment) { return GetGapTimeSec(GetCurDataTime(), moment); }

    enum class During { Ahead, Running, Past };
    static During CheckCurDayInDuring_newYear(DateTime start, DateTime end);
    /// Returns whether today is before, in or after a period that includes its first and its last day.
    static During CheckCurDaysInDuring(DateTime firstDay, DateTime lastDay);

    /// Shows an object and lets it grow from half its size. If `useTimeScale` is false, it grows even while the game is
    /// paused.
    static Tween UI_scaleShow(Object& obj, Delegate<void()> onComplete, bool useTimeScale);
};

}  // namespace common
