#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/events/activity_level_data.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A message: the time of the championship has run on.
constexpr std::string_view RefreshChampionTShow = "RefreshChampionTShow";

// What races and championships save.

struct RaceLevelData : ActivityLevelDataBase {
    std::vector<std::string> raceAiInfos;  ///< the gardeners, the first one leads; see RaceJointData
    int64_t lastTimeSpan = 0;              ///< up to when they have run, in ms
    int resultRank = 0;                    ///< place in the last one, until the player has seen it and has his prize
};
DESCRIBE(RaceLevelData, startLevelIndex, endLevelIndex, isInActivity, raceAiInfos, lastTimeSpan, resultRank)

class RaceLevelManager : public RecordManager<RaceLevelData> {
public:
    RaceLevelManager() : RecordManager("RaceLevelManager") {}
};

struct ChampionshipData : RaceLevelData {
    bool isAlreadyUnlock = false;
    int curShowTimeCount = 0;       ///< seconds that are left, also while it is only offered; 0: there is none
    int64_t lastTimeStampShow = 0;  ///< up to when they were counted, in ms
    int64_t lastEndTimeStamp = 0;   ///< of the one before, in ms
    int culComLevelAfterCD = 0;     ///< levels won since then
    int playerGetNum = 0;           ///< tubes that the player has completed
};
DESCRIBE(ChampionshipData, startLevelIndex, endLevelIndex, isInActivity, raceAiInfos, lastTimeSpan, resultRank,
         isAlreadyUnlock, curShowTimeCount, lastTimeStampShow, lastEndTimeStamp, culComLevelAfterCD, playerGetNum)

class ChampionshipManger : public RecordManager<ChampionshipData> {
public:
    ChampionshipManger() : RecordManager("ChampionshipManger") {}
};

}  // namespace watersort
