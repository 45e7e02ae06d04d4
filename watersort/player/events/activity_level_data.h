#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <cstdint>
#include <string>
#include <vector>

namespace watersort {

// What the events of the numbered path save.

/// Its stretch of levels, and whether it runs.
struct ActivityLevelDataBase {
    int startLevelIndex = 0, endLevelIndex = 0;  ///< 0: the player has had none yet, and the settings say where it lies
    bool isInActivity = false;
};
DESCRIBE(ActivityLevelDataBase, startLevelIndex, endLevelIndex, isInActivity)

/// A present at the end of one level.
class GiftLevelManager : public RecordManager<ActivityLevelDataBase> {
public:
    GiftLevelManager() : RecordManager("GiftLevelManager") {}
};

struct RaceLevelData : ActivityLevelDataBase {
    std::vector<std::string> raceAiInfos;  ///< rivals: "picture;name;levels;minutes per level"
    int64_t lastTimeSpan = 0;              ///< when the player went away, in ms; 0: he did not
};
DESCRIBE(RaceLevelData, startLevelIndex, endLevelIndex, isInActivity, raceAiInfos, lastTimeSpan)

class RaceLevelManager : public RecordManager<RaceLevelData> {
public:
    RaceLevelManager() : RecordManager("RaceLevelManager") {}
};

/// A box at the first level, and its key at the last.
struct TreasureLevelData : ActivityLevelDataBase {
    int64_t lastTimeSpan = 0;  ///< when the player went away, in ms; 0: he did not
    int curTimeCount = 0;      ///< seconds that are left to reach the key
};
DESCRIBE(TreasureLevelData, startLevelIndex, endLevelIndex, isInActivity, lastTimeSpan, curTimeCount)

class TreasureLevelManager : public RecordManager<TreasureLevelData> {
public:
    TreasureLevelManager() : RecordManager("TreasureLevelManager") {}
    /// The next hunt lies further on, with neither end at one of the other events.
    void ScheduleNextEvent();
};

}  // namespace watersort
