#pragma once
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <string>
#include <utility>
#include <vector>

namespace watersort {

// The save records of the first editions. Their data is transferred to the current records, as far as it is still
// useful.

/// Reads a save record of the first editions. The record is kept until its data is safely saved elsewhere, and then
/// deleted.
template <Described Record>
class OldSaveManager : public RecordManager<Record> {
public:
    using RecordManager<Record>::RecordManager;
    void UpdateDataCallBack(const std::string& text) override {
        isThere = !text.empty();
        isMigrated = false;
        RecordManager<Record>::UpdateDataCallBack(text);
    }
    void OnSave() override {
        if (std::exchange(isMigrated, false)) this->DeleteLocalData();
    }

    bool isThere = false, isMigrated = false;
};

/// Old record of the path at home and its events.
struct HomeLevelData {
    bool IsInFindKey = false;
    int CurGiftLevel = 0, CurBoxOpenLevel = 0, CurKeyLevel = 0;
    int CompeteStartLevel = 0, CompeteEndLevel = 0;
    std::vector<int> HaveOnceComplete;
    bool isHasPopFirstPassUI = false, isUnlockSavePort = false;
    int curTimeDown = 0;  ///< seconds left of the treasure hunt
    int lastTimestamp = 0;
    std::string lastTimeStampStr;
    std::vector<int> waitPopUINames;
};
DESCRIBE(HomeLevelData, IsInFindKey, CurGiftLevel, CurBoxOpenLevel, CurKeyLevel, CompeteStartLevel, CompeteEndLevel,
         HaveOnceComplete, isHasPopFirstPassUI, isUnlockSavePort, curTimeDown, lastTimestamp, lastTimeStampStr,
         waitPopUINames)

class HomeLevelDataManager : public OldSaveManager<HomeLevelData> {
public:
    HomeLevelDataManager() : OldSaveManager("HomeLevelDataManager") {}
};

/// Old record of the props: how many of each the player has.
struct PropData {
    int curHaveTapItemNum = 0, tipItemNum = 0, addCupItemNum = 0, revocItemNum = 0, mixItemNum = 0;
    int tapGuideShowT = 0;
    std::vector<int> isAlreadyAddCupLevels;
};
DESCRIBE(PropData, curHaveTapItemNum, tipItemNum, addCupItemNum, revocItemNum, mixItemNum, tapGuideShowT,
         isAlreadyAddCupLevels)

class PropManager : public OldSaveManager<PropData> {
public:
    PropManager() : OldSaveManager("PropManager") {}
};

/// Old record of a race. Both lists have one element per racer, including the player: levels passed, and
/// "picture;name".
struct RaceData {
    std::vector<int> racePlayerComPros;
    std::vector<std::string> racePlayerNameKey;
    std::string lastTimestampStr;
    bool isStartRace = false;
};
DESCRIBE(RaceData, racePlayerComPros, racePlayerNameKey, lastTimestampStr, isStartRace)

class RaceManager : public OldSaveManager<RaceData> {
public:
    RaceManager() : OldSaveManager("RaceManager") {}
};

struct SkinData {
    std::string alreadyUnLockSkinInfo;  ///< ids of the unlocked skins, separated by "_"
    int curUseBgSkinId = 0, curUseCupSkinId = 0, curUseHeadSkinId = 0, curUseHeadFrameSkinId = 0;
};
DESCRIBE(SkinData, alreadyUnLockSkinInfo, curUseBgSkinId, curUseCupSkinId, curUseHeadSkinId, curUseHeadFrameSkinId)

class SkinManager : public OldSaveManager<SkinData> {
public:
    SkinManager() : OldSaveManager("SkinManager") {}
};

/// Old record of the skin screen: the seconds until the next video for coins.
struct SkinUIData {
    int curTimeDown = 0;
    std::string lastTimestampStr;
};
DESCRIBE(SkinUIData, curTimeDown, lastTimestampStr)

class SkinUIManager : public OldSaveManager<SkinUIData> {
public:
    SkinUIManager() : OldSaveManager("SkinUIManager") {}
};

/// Transfers the data of all old records to the current ones.
void MigrateOldSaves();

/// Calls MigrateOldSaves at each start, before the other controllers use the current records.
class OldSaveControl : public ControlBase<OldSaveControl>, public IControl {
    void OnInit() override { MigrateOldSaves(); }
};

}  // namespace watersort
