#pragma once
#include "engine/core/describe.h"
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// What the first editions saved of the path at home and its events. Each feature takes over its part.
struct HomeLevelData {
    bool IsInFindKey = false, LastGiftIsGet = false;
    int CurGiftLevel = 0, CurBoxOpenLevel = 0, CurKeyLevel = 0;
    int CompeteStartLevel = 0, CompeteEndLevel = 0;
    std::vector<int> HaveOnceComplete, levelStarNums;
    bool isHasPopFirstPassUI = false;
    int curTimeDown = 0, lastTimestamp = 0;
    std::string lastTimeStampStr;
    std::vector<int> waitPopUINames;
    bool isUnlockSavePort = false;
    int boxKeyTime = 0;
};
DESCRIBE(HomeLevelData, IsInFindKey, LastGiftIsGet, CurGiftLevel, CurBoxOpenLevel, CurKeyLevel, CompeteStartLevel,
         CompeteEndLevel, HaveOnceComplete, levelStarNums, isHasPopFirstPassUI, curTimeDown, lastTimestamp,
         lastTimeStampStr, waitPopUINames, isUnlockSavePort, boxKeyTime)

/// Empties the record once its content is safe in the new ones, which the save before has written.
class HomeLevelDataManager : public RecordManager<HomeLevelData> {
public:
    HomeLevelDataManager() : RecordManager("HomeLevelDataManager") {}
    void UpdateDataCallBack(const std::string& text) override {
        savesToKeep = text.empty() ? -1 : 1;
        RecordManager::UpdateDataCallBack(text);
    }
    void OnSave() override {
        if (savesToKeep >= 0 && savesToKeep-- == 0) SaveLocalData("");
    }

private:
    int savesToKeep = -1;  ///< negative: there is no record to be emptied
};

}  // namespace watersort
