#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/events/activity_level_data.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// Name of the message that is sent when the time left in the championship has changed.
constexpr std::string_view RefreshChampionTShow = "RefreshChampionTShow";

// Saved data of races and championships.

struct RaceLevelData : ActivityLevelDataBase {
    std::vector<std::string> raceAiInfos;  ///< the player's rivals, the leader first, written by WriteRival
    int64_t lastTimeSpan = 0;              ///< when the rivals' progress was last updated, in ms
    int resultRank = 0;                    ///< the player's place in the last contest; 0 once the prize is paid
};
DESCRIBE(RaceLevelData, startLevelIndex, endLevelIndex, isInActivity, raceAiInfos, lastTimeSpan, resultRank)

class RaceLevelManager : public RecordManager<RaceLevelData> {
public:
    RaceLevelManager() : RecordManager("RaceLevelManager") {}
};

struct ChampionshipData : RaceLevelData {
    bool isAlreadyUnlock = false;
    int curShowTimeCount = 0;       ///< seconds left in the championship, also while it is only offered
    int64_t lastTimeStampShow = 0;  ///< when curShowTimeCount was last updated, in ms
    int64_t lastEndTimeStamp = 0;   ///< when the last championship ended, in ms
    int culComLevelAfterCD = 0;     ///< levels won since the last championship ended
    int playerGetNum = 0;           ///< tubes that the player has completed in the championship
};
DESCRIBE(ChampionshipData, startLevelIndex, endLevelIndex, isInActivity, raceAiInfos, lastTimeSpan, resultRank,
         isAlreadyUnlock, curShowTimeCount, lastTimeStampShow, lastEndTimeStamp, culComLevelAfterCD, playerGetNum)

class ChampionshipManger : public RecordManager<ChampionshipData> {
public:
    ChampionshipManger() : RecordManager("ChampionshipManger") {}
};

}  // namespace watersort
