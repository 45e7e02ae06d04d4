#pragma once
#include "common/statistics/statistics_event.h"
#include "engine/core/describe.h"

#include <cstdint>
#include <vector>

namespace common {

/// How often something was counted for one item, product or activity.
struct StatisticsItemData {
    int eventId = 0;
    int64_t count = 0;
};
DESCRIBE(StatisticsItemData, eventId, count)

/// The counts of a StatisticsEvent: a single one in `count`, or one for each item, product or activity in `items`.
struct GameStatisticsData {
    int StatisticsEvent = 0;
    int64_t count = 0;
    std::vector<StatisticsItemData> items;
};
DESCRIBE(GameStatisticsData, StatisticsEvent, count, items)

struct GameStatisticsJsonData {
    int64_t firstStartTimeStamp = 0, lastRefreshTimeStamp = 0;
    std::vector<GameStatisticsData> datas;
};
DESCRIBE(GameStatisticsJsonData, firstStartTimeStamp, lastRefreshTimeStamp, datas)

}  // namespace common
