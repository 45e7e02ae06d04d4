#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <cstdint>
#include <vector>

namespace sorting {

/// The list of ranks after a level: what is counted, and how far it passes by.
struct NewRankSettingConfig {
    std::vector<int> HM_RankGapRag;  ///< points between neighbours: least and most
    int rankAnimUpMaxNum = 0;        ///< rows that pass one by one
};
DESCRIBE(NewRankSettingConfig, HM_RankGapRag, rankAnimUpMaxNum)

/// Somebody's place among the gardeners of the world.
struct RankPlace {
    int rank = 0;       ///< 1 is the top
    int64_t score = 0;  ///< in hundredths of a point
    bool isPlayer = false;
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
