/*
 * Finds the rows that share a package or reward id by scanning the whole table; drawing from them
 * is left to the caller.
 */
#include "common/items/item_tables.h"

namespace common {

// The pointers lead to the table's own rows, so they mustn't outlive them.
std::vector<const GamePackageConfig*> ItemConfigMgr::GetPackageRewards(int packageId) {
    std::vector<const GamePackageConfig*> lines;
    for (const GamePackageConfig& line : TableOf<GamePackageConfig>())
        if (line.packageId == packageId) lines.push_back(&line);
    return lines;
}

std::vector<RewardRangeData> ItemConfigMgr::GetRewardItemRanges(int rewardId) {
    // Stays empty for an unknown id, which callers must check before drawing.
    std::vector<RewardRangeData> group;
    for (const GameRewardConfig& reward : TableOf<GameRewardConfig>())
        if (reward.rewardId == rewardId) group.push_back({{reward.weight}, &reward});
    return group;
}

}  // namespace common
