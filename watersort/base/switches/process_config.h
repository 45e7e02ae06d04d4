#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/base/level_tables/level_tables.h"

#include <string>
#include <vector>

namespace watersort {

/// Which of two columns holds.
enum class ComConfigNameType { Param_01 = 1, Param_02 = 2 };
constexpr NameTable<ComConfigNameType, 2> NamesOf(ComConfigNameType) {
    using enum ComConfigNameType;
    return {{{Param_01, "Param_01"}, {Param_02, "Param_02"}}};
}
enum class CurEndlessType { TimeLimit = 1, NoLimit = 2 };
constexpr NameTable<CurEndlessType, 2> NamesOf(CurEndlessType) {
    using enum CurEndlessType;
    return {{{TimeLimit, "TimeLimit"}, {NoLimit, "NoLimit"}}};
}
enum class EvdayRewardModel { EvDayCardReward = 1, EvDayWheelReward = 2 };
constexpr NameTable<EvdayRewardModel, 2> NamesOf(EvdayRewardModel) {
    using enum EvdayRewardModel;
    return {{{EvDayCardReward, "EvDayCardReward"}, {EvDayWheelReward, "EvDayWheelReward"}}};
}
enum class RankSubConfigType { DefaultConfig, RankSubAConfig, RankSubBConfig };
constexpr NameTable<RankSubConfigType, 3> NamesOf(RankSubConfigType) {
    using enum RankSubConfigType;
    return {{{DefaultConfig, "DefaultConfig"}, {RankSubAConfig, "RankSubAConfig"}, {RankSubBConfig, "RankSubBConfig"}}};
}
/// Which effect a completed tube plays: the first, one for each level, any, or the player's choice.
enum class ComEffSetRule { Origin, OptimizeOrigin, RandomSet, SkinPageSet };
constexpr NameTable<ComEffSetRule, 4> NamesOf(ComEffSetRule) {
    using enum ComEffSetRule;
    return {{{Origin, "Origin"},
             {OptimizeOrigin, "OptimizeOrigin"},
             {RandomSet, "RandomSet"},
             {SkinPageSet, "SkinPageSet"}}};
}

/// The value of the column that holds; empty when neither does.
template <class Value>
Value Choose(ComConfigNameType column, const Value& first, const Value& second) {
    if (column == ComConfigNameType::Param_01) return first;
    return column == ComConfigNameType::Param_02 ? second : Value();
}

/// A choice of features for the whole game. The numbers without an enumeration are switches: 1 is on.
struct ProcessDyConfig {
    int ProcessID = 0;
    LevelConfigType useLevelConfig{};
    ComConfigNameType isOpenOnline{};  ///< of fixed values in place of online parameters; 0: none
    int isMergetDiffLv = 0;
    RankSubConfigType rankSubConfig{};
    int isRemoveHomeUI = 0;
    int isOpenSelectLv = 0, isOpenWaterMask = 0;
    int isAddMusicCtrl = 0, showActivityEntryPos = 0, rankImgFlag = 0;  ///< not read
    int isOpenNewYearActivity = 0, isOpenValentineActivity = 0;
    int isShowRank = 0;
    ComConfigNameType skinUnLockParam{}, isDefaultSkin{}, skinRawIndex{}, ItemRawIndex{};
    int isOpenDairlyModel = 0;
    std::vector<int> dairlyLevelConfig;  ///< grades of the daily levels
    int isOpenThreeRatio = 0, isOpenThreeRatioInSet = 0;
    std::string exitBtnNameKey;
    int isNewUseFirstEnter = 0;
    int cupBaseSpRatio = 0;  ///< % of the normal speed
    int isUseNewTimeInRul = 0, isOpenArchieve = 0, isOpenChampionship = 0, isOpenNewPop = 0, isOpenDeadReplay = 0,
        isOpenSpecialGift = 0, isOpenRestartPop = 0;
    CurEndlessType endlessModelType{};  ///< 0: none
    int isOpenNTreasure = 0, isOpenNEveryChall = 0, isOpenOnTimelevel = 0, isOpenTrophyChall = 0,
        IsOpenTrophyChall_N = 0, isAddBubbyEff = 0, isAddRearrItem = 0, IsUseReTap = 0, openQuickPassLv = 0,
        isOpenDragPush = 0;
    ComEffSetRule comEffSetRule{};
    int IsUseNewWarterWave = 0, IsUseNewResReaIcon = 0, IsOpenSkipLevel = 0, TipItemUsePop = 0,
        IsOpenEndgameLevelModel = 0, isAddStickModelInL = 0, isOpenStickLevelModel = 0, isOpenLipstickM = 0,
        isOpenShinmingLevel = 0;
    EvdayRewardModel evdayRewardModel{};  ///< 0: none

    int UniqueID() const { return ProcessID; }
};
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

/// An online parameter: its name, what holds without it, and fixed values that go before it.
struct OnlineValueConfig {
    int ID = 0;
    std::string OnlineKey, defaultValue;
    std::string isOpenOnline01, isOpenOnline02;  ///< ProcessDyConfig says which column holds

    int UniqueID() const { return ID; }
};
DESCRIBE(OnlineValueConfig, ID, OnlineKey, defaultValue, isOpenOnline01, isOpenOnline02)

}  // namespace watersort
