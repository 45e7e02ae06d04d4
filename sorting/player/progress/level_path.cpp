/*
 * Maps a level number without upper limit onto the rows of the level table, and finds the closet
 * from there. Repeated levels share the closet and treasure status of their row.
 */
#include "sorting/player/progress/level_path.h"

#include "framework/log/c_log.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/player/progress/level_data.h"

#include <algorithm>

namespace sorting {

int GetTrueLevel(int level) {
    constexpr int lessons = 5;
    const int count = LevelTable().Count();
    // A table with no rows beyond the lessons stays at its last level, as the remainder below
    // would divide by zero.
    if (level <= count || count <= lessons) return std::clamp(level, 1, std::max(count, 1));
    // With 20 rows, level 21 gives 6 + 15 % 15 = 6, and level 35 gives 6 + 29 % 15 = 20.
    return lessons + 1 + (level - lessons - 1) % (count - lessons);
}

bool IsRewardLevel(int level) {
    const std::vector<int>& levels = Setting().RewardLevelArr;
    return std::ranges::find(levels, GetTrueLevel(level)) != levels.end();
}

const ClosetConfig* ClosetOf(int level) {
    const LevelConfig* row = LevelTable().Find(GetTrueLevel(level));
    const auto& others = Progress().levelOutData;
    const auto other = others.find(std::to_string(level));
    // The saved closet counts only if the table has no row, and its key is the level itself, not
    // the repeated one.
    const int closet = row ? row->FridgeID : other != others.end() ? other->second : 0;
    const ClosetConfig* found = ClosetTable().Find(closet);
    if (!found) CLog::Error("Level " + std::to_string(level) + " has no closet.");
    return found;
}

}  // namespace sorting
