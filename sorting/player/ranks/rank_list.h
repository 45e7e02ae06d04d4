#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <cstdint>
#include <vector>

namespace sorting {

/// Settings of the ranking list that is shown after a level. Times are in milliseconds.
struct NewRankSettingConfig {
    std::vector<int> HM_RankGapRag;  ///< least and greatest difference between neighbours, in stars
    int rankAnimUpMaxNum = 0;        ///< most rivals passed one by one; the middle of a longer climb is left out
    int moveDownOneT = 0;            ///< milliseconds for passing one rival
    int rankSliderT = 0;             ///< most milliseconds for passing all rivals
    int playerItemScaleT = 0;   ///< milliseconds for the player's row to grow before the climb, and to shrink after it
    int playerItemscaleV = 10;  ///< size of the player's row during the climb, in tenths
};
DESCRIBE(NewRankSettingConfig, HM_RankGapRag, rankAnimUpMaxNum, moveDownOneT, rankSliderT, playerItemScaleT,
         playerItemscaleV)

/// Returns the settings of the ranking list, as in RankSetting().rankSliderT.
const NewRankSettingConfig& RankSetting();

/// A place in the ranking, with its score.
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

/// Returns the places around a player whose rank stays the same, from the top, with random scores for the others. If
/// there aren't enough places above the player, more are added below.
std::vector<RankPlace> StaticRank(RankPlace player, int above, int below, const NewRankSettingConfig& setting);

/// Returns the places of the list that animates a climb, from the bottom: places below the player, the player at the
/// old rank, the rivals who are passed, and places above the new rank. `shown` of them are visible at a time.
std::vector<RankPlace> DymicRank(const RankRise& rise, int shown, const NewRankSettingConfig& setting);

}  // namespace sorting
