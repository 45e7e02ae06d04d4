#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/events/activity_level_data.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// Saved data of both treasure hunts.
struct HuntData : ActivityLevelDataBase {
    int64_t lastTimeSpan = 0;  ///< when the time was last counted, in ms
    int curTimeCount = 0;      ///< seconds left; in the hunt with three boxes also while it is only offered
};

/// For the hunt with one box, which is at the first level of the event. Its key is at the last level.
struct TreasureLevelData : HuntData {
    int keyNum = 0;  ///< number of keys that were won and not used yet
};
DESCRIBE(TreasureLevelData, startLevelIndex, endLevelIndex, isInActivity, lastTimeSpan, curTimeCount, keyNum)

class TreasureLevelManager : public RecordManager<TreasureLevelData> {
public:
    TreasureLevelManager() : RecordManager("TreasureLevelManager") {}
};

/// For the hunt with three boxes, in which every level brings a key.
struct NTreasureLevelData : HuntData {
    bool isAlreadyUnlock = false;
    int curInitTimeCount = 0;  ///< total time of the hunt, in seconds
    bool lastActivityIsSuc = true;
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< the day of the last offer, in ms
    int culComLevelNum = 0;                                            ///< levels won since the last hunt
    int haveKeyNum = 0;
    std::vector<int> curBoxStates;  ///< 1: open
    bool isLostUnseen = false;      ///< the player hasn't been told yet that the time was up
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
