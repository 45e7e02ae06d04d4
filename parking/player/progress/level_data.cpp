/*
 * Keeps the number of the next level and maps it, however high, to an existing yard. NextLevel and
 * Jump change the number together with the player's realPymConfigId and request a save; OnSave
 * passes it on to the settings and statistics.
 */
#include "parking/player/progress/level_data.h"

#include "common/statistics/game_statistics.h"
#include "framework/settings/saved_variable.h"
#include "parking/player/record/user_data.h"

#include <algorithm>

namespace parking {

namespace {
constexpr int mostLevels = 9999;
constexpr SavedVariable<int> savedLevel{"PYT_Level"};
}  // namespace

void LevelDatamanager::UpdateDataCallBack(const std::string& text) {
    RecordManager::UpdateDataCallBack(text);
    data.currentid = std::max(data.currentid, 1);
}

void LevelDatamanager::OnSave() {
    RecordManager::OnSave();
    savedLevel.Set(data.currentid);
    GameStatistics::Instance().SetEventCount(StatisticsEvent::Chapter, data.currentid);
}

void LevelDatamanager::NextLevel() {
    // Must come before the increment, since the points belong to the level just finished.
    data.CumulativeFinish += ConfigOfLevel(data.currentid).skin_value;
    ++data.currentid;
    const bool isCounted = data.unlocklevel >= 1 && data.unlocklevel <= mostLevels;
    data.unlocklevel = isCounted ? data.unlocklevel + 1 : mostLevels;
    int& won = Player().data.realPymConfigId;
    won = isCounted ? won + 1 : mostLevels;
    DataManagerPool::Instance().SaveSoon();
}

void LevelDatamanager::Jump(int level) {
    data.currentid = std::max(level, 1);
    Player().data.realPymConfigId = data.currentid;
    DataManagerPool::Instance().SaveSoon();
}

// With 100 yards, level 101 gets yard 51, level 149 yard 99 and level 150 yard 50. A half below 1
// would make the remainder divide by zero.
int LayoutOf(int level, int lastLayout) {
    if (level <= lastLayout) return std::max(level, 1);
    const int half = lastLayout / 2;
    return half < 1 ? 1 : half + (level - lastLayout) % half;
}

int LayoutOf(int level) {
    // Starting from 1 keeps the result valid for an empty table.
    int last = 1;
    for (const LevelConfig& row : TableOf<LevelConfig>())
        if (row.id <= mostLevels) last = std::max(last, row.id);
    return LayoutOf(level, last);
}

LevelConfig ConfigOfLevel(int level) {
    const LevelConfig* row = TableOf<LevelConfig>().Find(LayoutOf(level));
    return row ? *row : LevelConfig();
}

}  // namespace parking
