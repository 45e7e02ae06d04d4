// Written by content/watersort/tables/make: change it there.
#pragma once
#include "engine/core/describe.h"
#include "watersort/base/switches/process_config.h"

#include <string>
#include <vector>

namespace watersort {

/// A row of switches for the features of the game. content/watersort/tables/README.md explains the columns.
struct ProcessDyConfig {
    int ProcessID = 0;
    // The table gives only the starting edition. ApplyLevelListControl may replace it in the
    // active copy, so read it from curDyProcessConfig after InitChannelData, not from the table.
    LevelConfigType useLevelConfig{};
    // Not a yes/no switch: it selects isOpenOnline01 or isOpenOnline02 of every OnlineValueConfig
    // row. With 0, the initial value, Choose picks neither and returns an empty string, so
    // OnlineValue::Read goes on to the online parameter.
    ComConfigNameType isOpenOnline{};
    int isMergetDiffLv = 0;
    // CurRankSub turns this into one of three rank tables; anything but the A and B values gives
    // dicRankSub.
    RankSubConfigType rankSubConfig{};
    // InitChannelData sets this to 0 in the active copy on platforms other than Google, whatever
    // the table says. It has no counterpart in ProcessSwitches, so it is read from the active row.
    int isRemoveHomeUI = 0;
    int isOpenSelectLv = 0;
    int isOpenWaterMask = 0;
    int isAddMusicCtrl = 0;
    int showActivityEntryPos = 0;
    int rankImgFlag = 0;
    int isOpenNewYearActivity = 0;
    int isOpenValentineActivity = 0;
    int isShowRank = 0;
    // Like isOpenOnline, the columns of type ComConfigNameType start at 0, which is neither
    // Param_01 nor Param_02. Code that handles them has to expect this third case.
    ComConfigNameType skinUnLockParam{};
    ComConfigNameType isDefaultSkin{};
    ComConfigNameType skinRawIndex{};
    ComConfigNameType ItemRawIndex{};
    int isOpenDairlyModel = 0;
    std::vector<int> dairlyLevelConfig;
    int isOpenThreeRatio = 0;
    int isOpenThreeRatioInSet = 0;
    // A key for LangModule, not the words themselves; ExitGameBtnNameInSet translates it on each
    // call.
    std::string exitBtnNameKey;
    int isNewUseFirstEnter = 0;
    // A whole percentage: CupSpeedRatioBase divides it by 100, so 150 becomes 1.5 and an unset
    // column gives 0.
    int cupBaseSpRatio = 0;
    int isUseNewTimeInRul = 0;
    int isOpenArchieve = 0;
    int isOpenChampionship = 0;
    int isOpenNewPop = 0;
    int isOpenDeadReplay = 0;
    int isOpenSpecialGift = 0;
    int isOpenRestartPop = 0;
    // 0 is no enumerator and means that there is no endless mode: ReadProcess sets
    // isOpenEndlessModel for any other value, so both TimeLimit (1) and NoLimit (2) turn it on.
    CurEndlessType endlessModelType{};
    int isOpenNTreasure = 0;
    int isOpenNEveryChall = 0;
    int isOpenOnTimelevel = 0;
    int isOpenTrophyChall = 0;
    int IsOpenTrophyChall_N = 0;
    int isAddBubbyEff = 0;
    int isAddRearrItem = 0;
    int IsUseReTap = 0;
    int openQuickPassLv = 0;
    int isOpenDragPush = 0;
    // Here 0 is a real choice, Origin, so an unset column can't be told from one set to 0.
    ComEffSetRule comEffSetRule{};
    int IsUseNewWarterWave = 0;
    int IsUseNewResReaIcon = 0;
    int IsOpenSkipLevel = 0;
    int TipItemUsePop = 0;
    int IsOpenEndgameLevelModel = 0;
    int isAddStickModelInL = 0;
    int isOpenStickLevelModel = 0;
    int isOpenLipstickM = 0;
    int isOpenShinmingLevel = 0;
    // The enumerators start at 1, so an unset column matches neither reward model.
    EvdayRewardModel evdayRewardModel{};

    int UniqueID() const { return ProcessID; }
};
// Lists the fields in the order in which the struct declares them. Keep the two in step when a
// column is added, renamed or removed.
DESCRIBE(ProcessDyConfig, ProcessID, useLevelConfig, isOpenOnline, isMergetDiffLv, rankSubConfig, isRemoveHomeUI,
         isOpenSelectLv, isOpenWaterMask, isAddMusicCtrl, showActivityEntryPos, rankImgFlag, isOpenNewYearActivity,
         isOpenValentineActivity, isShowRank, skinUnLockParam, isDefaultSkin, skinRawIndex, ItemRawIndex,
         isOpenDairlyModel, dairlyLevelConfig, isOpenThreeRatio, isOpenThreeRatioInSet, exitBtnNameKey,
         isNewUseFirstEnter, cupBaseSpRatio, isUseNewTimeInRul, isOpenArchieve, isOpenChampionship, isOpenNewPop,
         isOpenDeadReplay, isOpenSpecialGift, isOpenRestartPop, endlessModelType, isOpenNTreasure, isOpenNEveryChall,
         isOpenOnTimelevel, isOpenTrophyChall, IsOpenTrophyChall_N, isAddBubbyEff, isAddRearrItem, IsUseReTap,
         openQuickPassLv, isOpenDragPush, comEffSetRule, IsUseNewWarterWave, IsUseNewResReaIcon, IsOpenSkipLevel,
         TipItemUsePop, IsOpenEndgameLevelModel, isAddStickModelInL, isOpenStickLevelModel, isOpenLipstickM,
         isOpenShinmingLevel, evdayRewardModel)

/// The columns of ProcessDyConfig that switch a feature on or off.
struct ProcessSwitches {
    // The initial false matters: until ReadProcess has run, or if the row of the build isn't
    // found, Features() reports each of these switches as off.
    bool isMergeDiffLvFlag = false;
    bool isOpenSelectLevel = false;
    bool isOpenWaterMask = false;
    bool isAddMusicCtrl = false;
    bool isOpenNewYearActivity = false;
    bool isOpenValentineActivity = false;
    // Also decides the frames in races, the other way round: RaceModelNeedFrame is true while this
    // is off.
    bool isShowRank = false;
    bool isOpenDairlyModel = false;
    // Comes from the column isOpenThreeRatio, whose name lacks the ending. ReadProcess combines it
    // with isOpenThreeRatioInSet: either one is enough to set isOpenThreeRatioCtrl.
    bool isOpenThreeRatioInMainFun = false;
    bool isOpenThreeRatioInSet = false;
    bool isOpenNewUserFirstEnter = false;
    bool isUseNewTimeInRul = false;
    bool isOpenArchieve = false;
    bool isOpenChampionship = false;
    bool isOpenNewPop = false;
    bool isOpenDeadReplay = false;
    bool isOpenSpecialGift = false;
    bool isOpenRestartPop = false;
    bool isOpenNTreasure = false;
    bool isOpenNEveryChall = false;
    bool isOpenOnTimelevel = false;
    bool isOpenTrophyChall = false;
    bool isOpenTrophyChall_N = false;
    bool isAddBubbyEff = false;
    bool isAddRearrItem = false;
    bool isUseReTap = false;
    bool openQuickPassLv = false;
    bool isOpenDragPush = false;
    bool isUseNewWarterWave = false;
    // Changes two icons at once, those returned by RearrIconName and RestartIconName.
    bool isUseNewResReaIcon = false;
    bool isOpenSkipLevel = false;
    bool tipItemUsePop = false;
    bool isOpenEndgameLevelModel = false;
    // Besides being a switch of its own, this forces the edition LevelDSConfig, even if operators
    // have chosen another one online.
    bool isAddStickModelInL = false;
    bool isOpenStickLevelModel = false;
    bool isOpenLipstickM = false;
    bool isOpenShinmingLevel = false;
};
// Converts the integer columns to switches. Only exactly 1 counts as on: 0 is off, but so are 2
// and -1. ReadProcess calls this and adds the fields that are derived from several columns.
inline ProcessSwitches ReadSwitches(const ProcessDyConfig& row) {
    // Designated initializers must follow the order of declaration in ProcessSwitches, or this
    // doesn't compile. A switch that is left out does compile and silently stays false, so a new
    // one needs its line here too.
    return {
        .isMergeDiffLvFlag = row.isMergetDiffLv == 1,
        .isOpenSelectLevel = row.isOpenSelectLv == 1,
        .isOpenWaterMask = row.isOpenWaterMask == 1,
        .isAddMusicCtrl = row.isAddMusicCtrl == 1,
        .isOpenNewYearActivity = row.isOpenNewYearActivity == 1,
        .isOpenValentineActivity = row.isOpenValentineActivity == 1,
        .isShowRank = row.isShowRank == 1,
        .isOpenDairlyModel = row.isOpenDairlyModel == 1,
        .isOpenThreeRatioInMainFun = row.isOpenThreeRatio == 1,
        .isOpenThreeRatioInSet = row.isOpenThreeRatioInSet == 1,
        .isOpenNewUserFirstEnter = row.isNewUseFirstEnter == 1,
        .isUseNewTimeInRul = row.isUseNewTimeInRul == 1,
        .isOpenArchieve = row.isOpenArchieve == 1,
        .isOpenChampionship = row.isOpenChampionship == 1,
        .isOpenNewPop = row.isOpenNewPop == 1,
        .isOpenDeadReplay = row.isOpenDeadReplay == 1,
        .isOpenSpecialGift = row.isOpenSpecialGift == 1,
        .isOpenRestartPop = row.isOpenRestartPop == 1,
        .isOpenNTreasure = row.isOpenNTreasure == 1,
        .isOpenNEveryChall = row.isOpenNEveryChall == 1,
        .isOpenOnTimelevel = row.isOpenOnTimelevel == 1,
        .isOpenTrophyChall = row.isOpenTrophyChall == 1,
        .isOpenTrophyChall_N = row.IsOpenTrophyChall_N == 1,
        .isAddBubbyEff = row.isAddBubbyEff == 1,
        .isAddRearrItem = row.isAddRearrItem == 1,
        .isUseReTap = row.IsUseReTap == 1,
        .openQuickPassLv = row.openQuickPassLv == 1,
        .isOpenDragPush = row.isOpenDragPush == 1,
        .isUseNewWarterWave = row.IsUseNewWarterWave == 1,
        .isUseNewResReaIcon = row.IsUseNewResReaIcon == 1,
        .isOpenSkipLevel = row.IsOpenSkipLevel == 1,
        .tipItemUsePop = row.TipItemUsePop == 1,
        .isOpenEndgameLevelModel = row.IsOpenEndgameLevelModel == 1,
        .isAddStickModelInL = row.isAddStickModelInL == 1,
        .isOpenStickLevelModel = row.isOpenStickLevelModel == 1,
        .isOpenLipstickM = row.isOpenLipstickM == 1,
        .isOpenShinmingLevel = row.isOpenShinmingLevel == 1,
    };
}

}  // namespace watersort
