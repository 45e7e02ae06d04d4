#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/events/activity_level_data.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// Saved data of both treasure hunts.
struct HuntData : ActivityLevelDataBase {
    int64_t lastTimeSpan = 0;  ///< when curTimeCount was last updated, in ms
    int curTimeCount = 0;      ///< seconds left in the hunt; with three boxes, set as soon as it is offered
};

/// Saved data of the treasure hunt with one box. The box is at the first level of the event, and its key at the last
/// one.
struct TreasureLevelData : HuntData {
    int keyNum = 0;  ///< number of keys that were won and not used yet
};
DESCRIBE(TreasureLevelData, startLevelIndex, endLevelIndex, isInActivity, lastTimeSpan, curTimeCount, keyNum)

class TreasureLevelManager : public RecordManager<TreasureLevelData> {
public:
    TreasureLevelManager() : RecordManager("TreasureLevelManager") {}
};

/// Saved data of the treasure hunt with three boxes, in which every level brings a key.
struct NTreasureLevelData : HuntData {
    bool isAlreadyUnlock = false;
    int curInitTimeCount = 0;  ///< total time of the hunt, in seconds
    bool lastActivityIsSuc = true;
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< end and start of the last offer's day, in ms
    int culComLevelNum = 0;                                            ///< levels won since the last hunt
    int haveKeyNum = 0;
    std::vector<int> curBoxStates;  ///< state of each box; 0: closed, 1: open
    bool isLostUnseen = false;      ///< the player must still be told that the time was up
};
DESCRIBE(NTreasureLevelData, startLevelIndex, endLevelIndex, isInActivity, isAlreadyUnlock, lastTimeSpan, curTimeCount,
         curInitTimeCount, lastActivityIsSuc, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, culComLevelNum,
         haveKeyNum, curBoxStates, isLostUnseen)

class NTreasureLevelManager : public RecordManager<NTreasureLevelData> {
public:
    NTreasureLevelManager() : RecordManager("NTreasureLevelManager") {}
    void UpdateDataCallBack(const std::string& text) override {
        RecordManager::UpdateDataCallBack(text);
        data.curBoxStates.resize(3);
    }
};

}  // namespace watersort
