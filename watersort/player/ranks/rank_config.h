#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A range of ranks, and how many places a win gains there. Three tables have such rows, and ProcessDyConfig chooses
/// one of them.
struct RankSubConfig {
    int id = 0;
    int areaValue = 0;  ///< last rank of the range; new players start at that of the last row
    std::vector<int> randValue,
        randDownValue;  ///< least and most places that a win gains or a day of absence costs; randDownValue is not read

    int UniqueID() const { return id; }
};
DESCRIBE(RankSubConfig, id, areaValue, randValue, randDownValue)
struct RankSubAConfig : RankSubConfig {};
DESCRIBE(RankSubAConfig, id, areaValue, randValue, randDownValue)
struct RankSubBConfig : RankSubConfig {};
DESCRIBE(RankSubBConfig, id, areaValue, randValue, randDownValue)

/// Settings for the lists of ranks: distances and animations.
struct NewRankSettingConfig {
    int intPlayerRank = 0;
    int HM_RankShowNum = 0;                        ///< not read
    int HM_UpPlayerNum = 0, HM_LowPlayerNum = 0;   ///< number of rivals shown above and below the player
    std::vector<int> HM_RankGapRag, GM_RankGapRe;  ///< least and most points between rows, at home and after a level
    int moveDownOneT = 0,
        playerItemScaleT = 0;  ///< time in which a passed row moves down, and in which the player's row grows, in ms
    int playerItemscaleV = 0;  ///< size of the player's row while it moves, in tenths
    int upInfoHidT = 0,
        rankSliderT = 0;       ///< how long the number of places won is shown, and the longest time of a climb, in ms
    int rankAnimUpMaxNum = 0;  ///< rows that a climb passes at most
    int perItemSliderT = 0;    ///< time for each row that the player passes, in ms
    int rankDownLimit = 0;
};
DESCRIBE(NewRankSettingConfig, intPlayerRank, HM_RankShowNum, HM_UpPlayerNum, HM_LowPlayerNum, HM_RankGapRag,
         GM_RankGapRe, moveDownOneT, playerItemScaleT, playerItemscaleV, upInfoHidT, rankSliderT, rankAnimUpMaxNum,
         perItemSliderT, rankDownLimit)

}  // namespace watersort
