#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "engine/core/task.h"

#include <cstdint>
#include <vector>

namespace common {

/// Calls back when a certain hour of the day has passed, and reports how long it is until then. All times are
/// milliseconds of the player's local time, as TimeHelper counts them.
///
///     TimeToRefreshControl::Instance().AddRefreshHandle(0, data.lastRefreshTimeStamp, Bind<&Shop::Fill>(this));
class TimeToRefreshControl : public SingleClass<TimeToRefreshControl> {
public:
    static constexpr int day = 86'400;
    using RefreshDelegate = Delegate<void(int64_t)>;

    TimeToRefreshControl();

    /// `onRefresh` gets the time of the refresh that has passed. If any were due since `lastRefreshStamp`, it is called
    /// only once, soon after this call. `onCountdown` gets the remaining time every second. Both end with their owners.
    void AddRefreshHandle(int hour, int64_t lastRefreshStamp, RefreshDelegate onRefresh,
                          RefreshDelegate onCountdown = {}, int intervalSeconds = day);
    void RemoveRefreshHandle(const RefreshDelegate& onRefresh);

    /// Returns the latest time up to `now` that is a whole number of intervals after that hour of a day.
    static int64_t LastBoundary(int64_t now, int hour, int intervalSeconds);

private:
    struct RefreshData {
        int hour, interval;
        int64_t lastRefreshTime;
        RefreshDelegate refreshDelegate, CDDelegate;
    };
    Task<> Run();
    void Tick();

    std::vector<RefreshData> refreshDatas;
    TaskScope tasks;
};

}  // namespace common
