#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <cstdint>
#include <vector>

namespace sorting {

/// Settings of the rank list after a level. Times are in milliseconds.
struct NewRankSettingConfig {
    std::vector<int> HM_RankGapRag;  ///< stars between neighbours: least and most
    int rankAnimUpMaxNum = 0;        ///< greatest number of rows that pass one by one
    int moveDownOneT = 0;            ///< for each row that is passed
    int rankSliderT = 0;             ///< at most, for all of them
    int playerItemScaleT = 0;        ///< for the player's row to grow, and again to shrink
    int playerItemscaleV = 10;       ///< size of the enlarged row, in tenths
};
DESCRIBE(NewRankSettingConfig, HM_RankGapRag, rankAnimUpMaxNum, moveDownOneT, rankSliderT, playerItemScaleT,
         playerItemscaleV)

/// RankSetting().rankSliderT
const NewRankSettingConfig& RankSetting();

/// A place among the gardeners of the world.
struct RankPlace {
    int rank = 0;  ///< 1 is the top
    int64_t score = 0;
    bool isPlayer = false;

    static constexpr int star = 100;  ///< points for one star
};

struct RankRise {
    RankPlace before, now;
    int Places() const { return before.rank - now.rank; }
};

/// Returns the list for a player whose rank stays the same, from the top, with invented gardeners around them. If there
/// aren't enough places above, more are added below.
std::vector<RankPlace> StaticRank(RankPlace player, int above, int below, const NewRankSettingConfig& setting);

/// Returns the list for a player who climbs, from the bottom: gardeners below the old place, the player at the old
/// place, the gardeners who are passed, the one who had the new place, and those above it. `shown` rows are visible at
/// a time.
std::vector<RankPlace> DymicRank(const RankRise& rise, int shown, const NewRankSettingConfig& setting);

}  // namespace sorting
