#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A stretch of the climb: how many places a win gains there. Three tables, of which ProcessDyConfig chooses one, have
/// such rows.
struct RankSubConfig {
    int id = 0;
    int areaValue = 0;                          ///< up to this rank; that of the last row is where everyone starts
    std::vector<int> randValue, randDownValue;  ///< least and most

    int UniqueID() const { return id; }
};
DESCRIBE(RankSubConfig, id, areaValue, randValue, randDownValue)
struct RankSubAConfig : RankSubConfig {};
DESCRIBE(RankSubAConfig, id, areaValue, randValue, randDownValue)
struct RankSubBConfig : RankSubConfig {};
DESCRIBE(RankSubBConfig, id, areaValue, randValue, randDownValue)

/// The lists of ranks: distances and motion.
struct NewRankSettingConfig {
    int intPlayerRank = 0;
    int HM_RankShowNum = 0;                        ///< not read
    int HM_UpPlayerNum = 0, HM_LowPlayerNum = 0;   ///< shown above and below the player
    std::vector<int> HM_RankGapRag, GM_RankGapRe;  ///< at home and at the end of a level: least and most
    int moveDownOneT = 0, playerItemScaleT = 0;    ///< ms
    int playerItemscaleV = 0;                      ///< tenths
    int upInfoHidT = 0, rankSliderT = 0;           ///< ms
    int rankAnimUpMaxNum = 0;                      ///< rows that a climb passes at most
    int perItemSliderT = 0;                        ///< ms
    int rankDownLimit = 0;
};
DESCRIBE(NewRankSettingConfig, intPlayerRank, HM_RankShowNum, HM_UpPlayerNum, HM_LowPlayerNum, HM_RankGapRag,
         GM_RankGapRe, moveDownOneT, playerItemScaleT, playerItemscaleV, upInfoHidT, rankSliderT, rankAnimUpMaxNum,
         perItemSliderT, rankDownLimit)

}  // namespace watersort
