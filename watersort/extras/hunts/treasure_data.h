#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/events/activity_level_data.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// What both treasure hunts save.
struct HuntData : ActivityLevelDataBase {
    int64_t lastTimeSpan = 0;  ///< up to when the seconds were counted, in ms
    int curTimeCount = 0;      ///< seconds that are left; with boxes also while it is only offered
};

/// A box at the first level, and its key at the last.
struct TreasureLevelData : HuntData {
    int keyNum = 0;  ///< won, and not used yet
};
DESCRIBE(TreasureLevelData, startLevelIndex, endLevelIndex, isInActivity, lastTimeSpan, curTimeCount, keyNum)

class TreasureLevelManager : public RecordManager<TreasureLevelData> {
public:
    TreasureLevelManager() : RecordManager("TreasureLevelManager") {}
};

/// Three boxes, and a key for every level.
struct NTreasureLevelData : HuntData {
    bool isAlreadyUnlock = false;
    int curInitTimeCount = 0;  ///< how long it lasts in all
    bool lastActivityIsSuc = true;
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< the day on which it was offered, in ms
    int culComLevelNum = 0;                                            ///< levels won since the last one
    int haveKeyNum = 0;
    std::vector<int> curBoxStates;  ///< 1: open
    bool isLostUnseen = false;      ///< the player is still to be told that the time was up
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
