#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"
#include "framework/time/date_time.h"

#include <cstdint>

namespace common {

/// The games' clock, time spans, and the animation of pop-ups.
struct UtilityWays {
    /// In builds for players, both use the server's clock if it is available on the first call. The choice holds for
    /// the whole run.
    static int64_t GetCurTimeSpan();   ///< milliseconds, for countdowns: unaffected by travel and summer time
    static DateTime GetCurDataTime();  ///< the player's local time, for days

    static DateTime Date(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    /// Whole seconds between two moments, whichever comes first.
    static int64_t GetGapTimeSec(DateTime one, DateTime other);
    static int64_t GetCurGapTimeSec(DateTime moment) { return GetGapTimeSec(GetCurDataTime(), moment); }

    enum class During { Ahead, Running, Past };
    static During CheckCurDayInDuring_newYear(DateTime start, DateTime end);
    /// The period lasts from the beginning of the first day to the end of the last.
    static During CheckCurDaysInDuring(DateTime firstDay, DateTime lastDay);

    /// Shows an object and lets it grow from half its size.
    static Tween UI_scaleShow(Object& obj, Delegate<void()> onComplete, bool useTimeScale);
};

}  // namespace common
