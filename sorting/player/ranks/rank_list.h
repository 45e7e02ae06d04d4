#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <cstdint>
#include <vector>

namespace sorting {

/// The list of ranks after a level. Times are in milliseconds.
struct NewRankSettingConfig {
    std::vector<int> HM_RankGapRag;  ///< stars between neighbours: least and most
    int rankAnimUpMaxNum = 0;        ///< rows that pass one by one
    int moveDownOneT = 0;            ///< for each row that is passed
    int rankSliderT = 0;             ///< at most, for all of them
    int playerItemScaleT = 0;        ///< the player's row grows, and shrinks again
    int playerItemscaleV = 10;       ///< to so many tenths
};
DESCRIBE(NewRankSettingConfig, HM_RankGapRag, rankAnimUpMaxNum, moveDownOneT, rankSliderT, playerItemScaleT,
         playerItemscaleV)

/// RankSetting().rankSliderT
const NewRankSettingConfig& RankSetting();

/// Somebody's place among the gardeners of the world.
struct RankPlace {
    int rank = 0;  ///< 1 is the top
    int64_t score = 0;
    bool isPlayer = false;

    static constexpr int star = 100;  ///< what one counts in a score
};

struct RankRise {
    RankPlace before, now;
    int Places() const { return before.rank - now.rank; }
};

/// The player where he stays, among invented gardeners, from the top. Where there is nobody above, more are below.
std::vector<RankPlace> StaticRank(RankPlace player, int above, int below, const NewRankSettingConfig& setting);

/// Whom the player passes on his way up, from the bottom: those below his old place, he himself there, those he passes,
/// the one who had his new place, and those above it. `shown` rows are seen at a time.
std::vector<RankPlace> DymicRank(const RankRise& rise, int shown, const NewRankSettingConfig& setting);

}  // namespace sorting
