/*
 * Checks the registered refreshes once a second and reports the time left until the next one. The
 * constructor starts the loop, and each Tick() compares the clock with the last refresh time of an
 * entry, moves that to the latest due moment and calls back. Callbacks may change the list, so
 * Tick() goes by index and calls copies of the delegates.
 */
#include "common/statistics/time_to_refresh_control.h"

#include "common/base/utility_ways.h"
#include "engine/core/guarded.h"
#include "framework/time/time_helper.h"

#include <algorithm>

namespace common {

TimeToRefreshControl::TimeToRefreshControl() { tasks.Run(&TimeToRefreshControl::Run, this); }

void TimeToRefreshControl::AddRefreshHandle(int hour, int64_t lastRefreshStamp, RefreshDelegate onRefresh,
                                            RefreshDelegate onCountdown, int intervalSeconds) {
    refreshDatas.push_back({hour, intervalSeconds, lastRefreshStamp, std::move(onRefresh), std::move(onCountdown)});
}

void TimeToRefreshControl::RemoveRefreshHandle(const RefreshDelegate& onRefresh) {
    std::erase_if(refreshDatas, [&](const RefreshData& each) { return each.refreshDelegate == onRefresh; });
}

// With hour 5 and a daily interval, 03:00 gives 05:00 of the day before. With an interval of 3600,
// the 22 whole hours since then are added, which gives 03:00 today.
int64_t TimeToRefreshControl::LastBoundary(int64_t now, int hour, int intervalSeconds) {
    const DateTime today = std::chrono::floor<std::chrono::days>(TimeHelper::ToDateTime(now));
    int64_t boundary = TimeHelper::ToTimestampLong(today + std::chrono::hours(hour));
    if (now < boundary) boundary -= int64_t(day) * 1000;
    const int64_t interval = int64_t(intervalSeconds) * 1000;
    return boundary + (now - boundary) / interval * interval;
}

Task<> TimeToRefreshControl::Run() {
    for (;;) {
        Tick();
        co_await RealSeconds(1);
    }
}

void TimeToRefreshControl::Tick() {
    std::erase_if(refreshDatas, [](const RefreshData& each) { return !each.refreshDelegate && !each.CDDelegate; });
    const int64_t now = TimeHelper::ToTimestampLong(UtilityWays::GetCurDataTime());
    for (size_t i = 0; i < refreshDatas.size(); ++i) {
        const int64_t interval = int64_t(refreshDatas[i].interval) * 1000;
        const int64_t last = refreshDatas[i].lastRefreshTime;
        if (now < last || now - last >= interval) {  // now < last: the clock was ahead and has been corrected
            const int64_t boundary = LastBoundary(now, refreshDatas[i].hour, refreshDatas[i].interval);
            // Stored before the call, so that the refresh isn't due again a second later, whatever
            // the call does.
            refreshDatas[i].lastRefreshTime = boundary;
            const RefreshDelegate refresh = refreshDatas[i].refreshDelegate;  // copied, because the call may add others
            Guarded([&] { refresh(boundary); }, "a daily reset");
        }
        // The refresh may have removed entries, which can leave this index past the end.
        if (i >= refreshDatas.size()) return;
        const RefreshDelegate countdown = refreshDatas[i].CDDelegate;
        const int64_t left = refreshDatas[i].lastRefreshTime + interval - now;
        Guarded([&] { countdown(left); }, "a countdown to the next daily reset");
    }
}

}  // namespace common
