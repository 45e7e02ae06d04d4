#pragma once
#include <cstdint>
#include <ctime>

namespace engine {

/// What time it is, for everybody. The game's own time, which stands still on pause, is in Frame.
class Clock {
public:
    /// Milliseconds since 1970-01-01 00:00 UTC, as the machine's owner has set them.
    static int64_t WallTime();

    /// Seconds that only ever grow, whatever happens to the wall clock.
    static double SteadyTime();

    /// From now on time passes by Advance alone, from the given wall time: any day and season can be played.
    static void Set(int64_t wallTime);
    static void Advance(double seconds);
    static bool IsSet();
    /// Back to the machine's clocks.
    static void Release();

    /// Calendar of the machine's time zone; weekday 0 is Sunday.
    static std::tm ToLocal(int64_t wallTime);
    /// Takes days and months beyond their ends, as mktime does.
    static int64_t FromLocal(std::tm local);
};

}  // namespace engine
