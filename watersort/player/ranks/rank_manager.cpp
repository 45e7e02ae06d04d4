/*
 * Completes a rank record, whether new or read from text, and sets the day of its last update.
 */
#include "watersort/player/ranks/rank_manager.h"

#include "common/base/utility_ways.h"
#include "framework/time/time_helper.h"
#include "watersort/player/ranks/rank_table.h"

namespace watersort {

RankData RankManager::Complete(RankData data) {
    if (data.playerCurRank < 1) data.playerCurRank = PlayerInitRank();
    if (data.getDayLimitTimeSpam_Max == 0 || data.getDayLimitTimeSpam_Min == 0) StampDay(data);
    return data;
}

void RankManager::StampDay(RankData& data) {
    using namespace std::chrono;
    const DateTime today = floor<days>(UtilityWays::GetCurDataTime());
    data.getDayLimitTimeSpam_Min = TimeHelper::ToTimestampLong(today);
    // One millisecond before midnight, so both limits lie within the day: 00:00:00.000 to
    // 23:59:59.999.
    data.getDayLimitTimeSpam_Max = TimeHelper::ToTimestampLong(today + days(1) - milliseconds(1));
}

}  // namespace watersort
