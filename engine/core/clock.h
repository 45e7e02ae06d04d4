#pragma once
#include <cstdint>
#include <ctime>

namespace engine {

/// The wall clock and a steady clock for the whole application. Game time, which stops during a pause, is in Frame.
class Clock {
public:
    /// Milliseconds since 1970-01-01 00:00 UTC by the system clock, which the user can change.
    static int64_t WallTime();

    /// Seconds on a clock that never goes back or jumps, even if the wall clock is changed.
    static double SteadyTime();

    /// Stops both clocks, the wall clock at the given time. Only Advance moves them then, so that tests can play any
    /// day or season.
    static void Set(int64_t wallTime);
    static void Advance(double seconds);
    static bool IsSet();
    /// Ends the effect of Set(): both clocks follow the system's time again.
    static void Release();

    /// Converts a wall time to the calendar of the local time zone. Weekday 0 is Sunday.
    static std::tm ToLocal(int64_t wallTime);
    /// Returns the wall time of a local date. Days and months may be out of range, such as January 32, as in mktime.
    static int64_t FromLocal(std::tm local);
};

}  // namespace engine
