#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"
#include "framework/time/date_time.h"

#include <cstdint>

namespace common {

/// The clock of games, spans between moments, and the way in which pop-ups come.
struct UtilityWays {
    /// By the server's clock in builds for players, if it has one. Whichever is asked first holds for the whole run.
    static int64_t GetCurTimeSpan();   ///< milliseconds, for time left: they pass evenly
    static DateTime GetCurDataTime();  ///< by the player's calendar, for days

    static DateTime Date(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    /// Whole seconds between two moments, whichever comes first.
    static int64_t GetGapTimeSec(DateTime one, DateTime other);
    static int64_t GetCurGapTimeSec(DateTime moment) { return GetGapTimeSec(GetCurDataTime(), moment); }

    enum class During { Ahead, Running, Past };
    static During CheckCurDayInDuring_newYear(DateTime start, DateTime end);
    /// From the beginning of the first day to the end of the last.
    static During CheckCurDaysInDuring(DateTime firstDay, DateTime lastDay);

    /// Shows an object and lets it grow from half its size.
    static Tween UI_scaleShow(Object& obj, Delegate<void()> onComplete, bool useTimeScale);
};

}  // namespace common
