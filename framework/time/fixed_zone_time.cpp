/*
 * Shifts UTC by an offset that is measured on the first call and then read from the saved
 * settings, so later calls ignore changes of the local zone.
 */
#include "framework/time/fixed_zone_time.h"

#include "framework/settings/saved_variable.h"

#include <climits>

namespace framework {

using namespace std::chrono;

DateTime FixedZoneTime(int64_t wallTime) {
    constexpr int unknown = INT_MIN;
    constexpr SavedVariable<int> firstZone{"GF_TimeZone", unknown};  // minutes ahead of UTC
    int zone = firstZone.Get();
    if (zone == unknown) {
        const DateTime utc{milliseconds(Clock::WallTime())};
        // Rounding to minutes absorbs the moment that passes between the two readings of the
        // clock.
        firstZone.Set(zone = int(round<minutes>(LocalNow() - utc).count()));
    }
    return DateTime(milliseconds(wallTime)) + minutes(zone);
}

}  // namespace framework
