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

    /// Calls `onRefresh` at `hour` and then after every interval, by default once a day, with the time of that refresh.
    /// Any number of refreshes missed since `lastRefreshStamp` cause a single call, soon after this one. `onCountdown`
    /// gets the remaining time every second. Both end with their owners.
    void AddRefreshHandle(int hour, int64_t lastRefreshStamp, RefreshDelegate onRefresh,
                          RefreshDelegate onCountdown = {}, int intervalSeconds = day);
    void RemoveRefreshHandle(const RefreshDelegate& onRefresh);

    /// Returns when the last refresh up to `now` was due, if they begin at `hour` and repeat every `intervalSeconds`.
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
