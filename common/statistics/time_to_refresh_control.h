#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "engine/core/task.h"

#include <cstdint>
#include <vector>

namespace common {

/// Calls back when an hour of the day is passed, and tells how long it is until then. All times are milliseconds of the
/// clock on the player's wall, as TimeHelper counts them.
///
///     TimeToRefreshControl::Instance().AddRefreshHandle(0, data.lastRefreshTimeStamp, Bind<&Shop::Fill>(this));
class TimeToRefreshControl : public SingleClass<TimeToRefreshControl> {
public:
    static constexpr int day = 86'400;
    using RefreshDelegate = Delegate<void(int64_t)>;

    TimeToRefreshControl();

    /// Called with the moment that was passed: soon after this when it lies between the last one and now, however many
    /// there were. The countdown is told every second. Both end with their owners.
    void AddRefreshHandle(int hour, int64_t lastRefreshStamp, RefreshDelegate onRefresh,
                          RefreshDelegate onCountdown = {}, int intervalSeconds = day);
    void RemoveRefreshHandle(const RefreshDelegate& onRefresh);

    /// The last moment, up to now, that lies whole intervals behind that hour of a day.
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
