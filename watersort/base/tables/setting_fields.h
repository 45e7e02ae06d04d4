// Written by content/watersort/tables/make: change it there.
#pragma once
#include "engine/core/describe.h"
#include "framework/tables/list_array.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// The settings of the game. Each is a line in content/watersort/tables/settings.txt, with its meaning.
struct SettingConfig {
    // ---- level path

    int TopShowLevelNum = 0;            ///< levels
    std::vector<int> OpTipShowLvRange;  ///< levels
    int tipStepWaitFram = 0;            ///< frames

    // ---- coins

    int initCoinNum = 0;            ///< coins
    std::vector<int> ratioAnimV_f;  ///< factor
    int skinUIAddCoinNumByAD = 0;   ///< coins
    int skinUIVideoBtnCD = 0;       ///< s

    // ---- coin jar

    int SavePortUnlockLevel = 0;  ///< level
    int savePortFillV = 0;        ///< coins
    int AddSavePortByAD = 0;      ///< coins
    int SavePortShakeCD = 0;      ///< s

    // ---- help in a level

    int reliveStepCoinNum = 0;  ///< coins
    int reliveAddStep = 0;      ///< pours

    // ---- backgrounds and tubes

    std::vector<std::string> bgColorAdjustV;  ///< colour
    std::vector<int> cupInsideAlphs;          ///< 0-255
    int taskSkinUnlockCoin = 0;               ///< coins

    // ---- clean passes, restarts

    int oncePassFlagShow = 0;        ///< level
    int replayAddPropCoinPrice = 0;  ///< coins
    int skipLvShowCon = 0;           ///< restarts
    int showComPro = 0;              ///< level
    int tapGuideAnimDataID = 0;      ///< demo id
    int tapGuideShowTime = 0;        ///< not read
    int cirStartLevel = 0;           ///< level

    // ---- pour speed, quick finish

    int ThreeRatioUnlockLevel = 0;  ///< level
    int hideThreeRatioCon = 0;      ///< not read
    int ThreeRatioTime = 0;         ///< s
    int threeRatioAnimDataID = 0;   ///< demo id
    int QuickPassUnlockLevel = 0;   ///< level
    int QuickPassAddRatio = 0;      ///< factor
    int quickGuideLvNum = 0;        ///< levels
    int quickPassAnimDataID = 0;    ///< demo id
    int comEffPreViAnimDataID = 0;  ///< demo id

    // ---- glitter levels

    int shinmingShowS = 0;           ///< level
    int shinmingShowGap = 0;         ///< levels
    std::vector<int> shnimingShowL;  ///< kind
    int shnimingShowN = 0;           ///< %
    int shnimingEff_Time = 0;        ///< 0.1 s

    // ---- daily reward

    int autoGetSec = 0;                         ///< s
    std::vector<int> evDayRewardIDs;            ///< award ids
    int wheelShowT = 0;                         ///< min
    int wheelFreeCount = 0;                     ///< spins
    int wheelVideoCount = 0;                    ///< spins
    std::vector<int> wheelRewardNum;            ///< fields
    std::vector<std::string> wheelAddSpeValue;  ///< ms_degrees
    int wheelTempSped = 0;                      ///< degrees/s
    int wheelTempSpedT = 0;                     ///< ms

    // ---- gift levels

    int GiftStartLevel = 0;          ///< level
    int GiftPerLevel = 0;            ///< levels
    std::vector<int> giftRewardIDs;  ///< award ids

    // ---- treasure hunt, older form

    int BoxStartLevel = 0;               ///< level
    int BoxStartToKey = 0;               ///< levels
    int FailNextBox = 0;                 ///< levels
    int CompleteNextBox = 0;             ///< levels
    int BoxKeyTime = 0;                  ///< s
    std::vector<int> treasureRewardIDs;  ///< award ids

    // ---- treasure hunt

    int NTreasureUnlockLv = 0;                    ///< level
    int NTreasureShowCon = 0;                     ///< levels
    std::vector<int> NTreasureRewardIDs;          ///< award ids
    std::vector<ListArrayInt> treasureRewardRam;  ///< weights
    std::vector<int> treasureRewardKey;           ///< keys
    int treasureInitT = 0;                        ///< s
    std::vector<int> treasureLimiT;               ///< s
    int treasureSucSubT = 0;                      ///< s
    int treasureFailAddT = 0;                     ///< s

    // ---- race

    int CompeteStart = 0;              ///< level
    int CompeteCount = 0;              ///< levels
    int NextCompete = 0;               ///< levels
    std::vector<int> raceReward;       ///< coins
    std::vector<int> PlayerRaceProSp;  ///< min/level

    // ---- championship

    int ChampionshipStart = 0;            ///< level
    int ChampionshipTcd = 0;              ///< h
    int ChampionshipLcd = 0;              ///< levels
    int ChampionshipShowT = 0;            ///< h
    std::vector<int> ChampionshipReward;  ///< coins
    std::vector<int> ChampionshipAI_T;    ///< min
    std::vector<int> ChampionshipAI_TV;   ///< tubes
    std::vector<int> ChampionshipAI_P;    ///< %
    std::vector<int> ChampionshipAI_PV;   ///< tubes

    // ---- daily levels, older form

    int DailyLevelUnlockLv = 0;              ///< level
    int DailyLevelNum = 0;                   ///< levels
    std::vector<int> DailyLevelGiftLevels;   ///< positions
    std::vector<int> DairlyGiftPoolStaL;     ///< award ids
    int DailyLevelFirstReTime = 0;           ///< s
    int DailyLevelReTime = 0;                ///< s
    int DailyLevelTimeCount = 0;             ///< s
    std::vector<int> DailyLevelMaskLvIndex;  ///< positions

    // ---- trophy calendar

    int TrophyLevelUnlockLv = 0;           ///< level
    std::vector<int> TrophySpeLvTypeRank;  ///< kind
    std::vector<int> TrophySpeLvTime;
    std::vector<int> TrophyChalMinTime;  ///< year, month

    // ---- online chapters

    int OnlineLevelUnlockLv = 0;  ///< level

    // ---- new year

    std::vector<int> NewYearNoticeShowT;   ///< date
    std::vector<int> NewYearStartT;        ///< date
    std::vector<int> NewYearEndT;          ///< date
    std::vector<int> NewYearSkinRewards;   ///< skin ids
    std::vector<int> NewYearlLevelIndexs;  ///< report numbers
    std::vector<int> NewYearLoadRewards;   ///< kind x 1000 + number

    // ---- valentine

    int ValentineShowLevel = 0;             ///< level
    std::vector<int> ValentineNoticeShowT;  ///< date
    std::vector<int> ValentineStartT;       ///< date
    std::vector<int> ValentineEndT;         ///< date
    std::vector<int> ValentineSkinRewards;  ///< skin ids
    std::vector<int> ValentineLevelIndexs;  ///< report numbers
    std::vector<int> ValentineLoadRewards;  ///< kind x 1000 + number

    // ---- endless

    int endlessLevelShowCon = 0;                  ///< level
    int endlessInitLevelCupN = 0;                 ///< tubes
    int endlessInitLevelWaterN = 0;               ///< units
    int endlessStartDoubR = 0;                    ///< tubes
    int endlessDoubR = 0;                         ///< %
    int endlessDoubLim = 0;                       ///< tubes
    int endlessStartMaskR = 0;                    ///< board
    int endlessMaskR = 0;                         ///< %
    int endlessStartFifR = 0;                     ///< board
    int endlessFifR = 0;                          ///< %
    int showEndTipT = 0;                          ///< ms
    int endlessLevelCoinP = 0;                    ///< coins/tube
    int endlessLevelCoinRatio = 0;                ///< factor
    int endlessEndCoinP = 0;                      ///< coins/tube
    int endlessEndCoinRatio = 0;                  ///< factor
    int endlessLevelT = 0;                        ///< s
    int endLessLevelShowT = 0;                    ///< h
    int endLevelShowCon = 0;                      ///< h
    std::vector<std::string> endLevelTLevelRule;  ///< board_colour
    int restartInitTimes = 0;                     ///< times
    int endlessLevelLimTCoinP = 0;                ///< coins/tube
    int endlessLevelLimTCoinRatio = 0;            ///< factor

    // ---- flower of the day

    int evChallUnlockLv = 0;                        ///< level
    int maskLvShowGap = 0;                          ///< days
    int uniqueLevelD = 0;                           ///< levels
    std::vector<std::string> evChalllevelDiffRule;  ///< level_grades
    std::vector<int> evChallStage;                  ///< days
    std::vector<std::string> evChallRewards_First;  ///< kind_id_number
    std::vector<std::string> evChallRewards_After;  ///< kind_id_number

    // ---- stick mode

    int stickLevelUnlockLv = 0;                ///< level
    int stickCirStartLv = 0;                   ///< level
    int afterHideStickTip = 0;                 ///< s
    int ballGapRatio = 0;                      ///< ball heights
    int BallDownSpParam = 0;                   ///< units/s
    int BallupSpParam = 0;                     ///< units/s
    int BallMoveSpParam = 0;                   ///< units/s
    int BallUpH = 0;                           ///< % of the stick
    int StickDownGap = 0;                      ///< units
    int topDis_MainfunUI = 0;                  ///< not read
    std::vector<ListArrayInt> curCupOffsetSp;  ///< base, gap

    // ---- lip balm series

    int tipAnimT = 0;               ///< ms
    int tipAnimHideDelay = 0;       ///< ms
    int lipstickLevelUnlockLv = 0;  ///< level
    int lipstickLevelStartCom = 0;  ///< pours
    int lipstickLevelShowR = 0;     ///< levels
    int lipstickLevelShowD = 0;     ///< per day
    int lipstickLevelNum = 0;       ///< levels
    int lipstickLevelCoinR = 0;     ///< factor
    int lipsticklevelComCoin = 0;   ///< coins
    int lipstickNormalBtnS = 0;     ///< ms
    int lipModelBtnDelyT = 0;       ///< ms
    int lipstickFlyAnimT = 0;       ///< ms
    int lipstickBoxFlyAnimT = 0;    ///< ms

    // ---- last drops

    int endgameUnlockLv = 0;  ///< level
    int showRestartTipT = 0;  ///< ms

    // ---- ads

    int EvaluateShowLevel = 0;        ///< level
    int InsertAdShowLevel = 0;        ///< level
    int BannerShowLevel = 0;          ///< level
    int InsertAdShowSpanTime = 0;     ///< not read
    std::string defaultInsertOnLine;  ///< not read
    int insertRewardCoin = 0;         ///< coins
    int endlessInsertCoin = 0;        ///< coins

    // ---- names in reports

    int CoinItem = 0;                     ///< item id
    std::string RaceLvActivityName;       ///< name
    std::string TresureActivityName;      ///< name
    std::string NewYearActivityName;      ///< name
    std::string ValentineActivityName;    ///< name
    std::string ArchiActivityName;        ///< name
    std::string ChampionshipName;         ///< name
    std::string SpecialGiftName;          ///< name
    std::string DeadReplayName;           ///< name
    std::string TimeLimitedActivityName;  ///< name
    std::string GiftLevelName;            ///< name
    std::string DailyLevelModelName;      ///< name
    std::string EvChallLevelModelName;    ///< name
    std::string OnlineTimeModelName;      ///< name
    std::string TrophyChallModelName;     ///< name
    std::string EndgameModelName;         ///< name
    std::string StickLevelModelName;      ///< name
    std::string LipstickLevelModelName;   ///< name

    // ---- motion

    int CupWaterUpT = 0;               ///< ms
    int CupDownMoveT = 0;              ///< not read
    int GSRatioAnimT = 0;              ///< ms
    int FlagShowScaleUT = 0;           ///< ms
    int FlagShowSV = 0;                ///< %
    int FlagShowScaleDT = 0;           ///< ms
    int FlagMoveT = 0;                 ///< ms
    int EvCardChangeUp = 0;            ///< ms
    int EvCardChangeDown = 0;          ///< ms
    std::vector<int> AIRandomNums;     ///< names
    int AIRandomSP = 0;                ///< units/s
    int keyShakeAngleR = 0;            ///< degrees
    int keyShakeT = 0;                 ///< ms
    int keyShakeVibrato = 0;           ///< times
    double CardScaleIniV = 0;          ///< not read
    int KeyFlyT = 0;                   ///< ms
    int GiftScaleAniT = 0;             ///< ms
    int SigCardScaleT = 0;             ///< ms
    int SigCardMoveT = 0;              ///< ms
    int HomeMenu_KeyFlyT = 0;          ///< ms
    int waitAutoNext = 0;              ///< ms
    int taskBannerDownT = 0;           ///< ms
    int taskBannerAutoHidT = 0;        ///< ms
    int sliderMoveDisRatio = 0;        ///< %
    int inertiaSliderSensitivity = 0;  ///< %
    int scrollSlideInMoveP = 0;        ///< %

    // ---- board

    std::vector<int> cupUpRatio;            ///< units
    std::vector<ListArrayInt> cupOffsetSp;  ///< not read
    int addSpeedRatio = 0;                  ///< factor
    int perFlowWaterT = 0;                  ///< ms
    int cubeRotInitAngle = 0;               ///< not read
    int cupMoveToCupT = 0;                  ///< ms
    int cupResetPosT = 0;                   ///< ms
    int cupUpT = 0;                         ///< ms
    int cupDownT = 0;                       ///< ms
    int vibrativeType = 0;                  ///< strength
    int vibrativeT = 0;                     ///< ms
    int sideSpaceGap = 0;                   ///< not read

    // ---- gardener's basket

    int SpecialGiftStartLevel = 0;     ///< level
    int SpecialGiftIntervalLevel = 0;  ///< levels
    int SpecialGiftReplayTime = 0;     ///< setbacks
    int SpecialGiftLimitTime = 0;      ///< s
    int SpecialGiftIntervalTime = 0;   ///< s

    // ---- web game

    std::string H5GameGuidance;      ///< name
    std::string EnterH5GameByGuide;  ///< name
    std::string EnterH5Game;         ///< name
};
DESCRIBE(SettingConfig, TopShowLevelNum, OpTipShowLvRange, tipStepWaitFram, initCoinNum, ratioAnimV_f,
         skinUIAddCoinNumByAD, skinUIVideoBtnCD, SavePortUnlockLevel, savePortFillV, AddSavePortByAD, SavePortShakeCD,
         reliveStepCoinNum, reliveAddStep, bgColorAdjustV, cupInsideAlphs, taskSkinUnlockCoin, oncePassFlagShow,
         replayAddPropCoinPrice, skipLvShowCon, showComPro, tapGuideAnimDataID, tapGuideShowTime, cirStartLevel,
         ThreeRatioUnlockLevel, hideThreeRatioCon, ThreeRatioTime, threeRatioAnimDataID, QuickPassUnlockLevel,
         QuickPassAddRatio, quickGuideLvNum, quickPassAnimDataID, comEffPreViAnimDataID, shinmingShowS, shinmingShowGap,
         shnimingShowL, shnimingShowN, shnimingEff_Time, autoGetSec, evDayRewardIDs, wheelShowT, wheelFreeCount,
         wheelVideoCount, wheelRewardNum, wheelAddSpeValue, wheelTempSped, wheelTempSpedT, GiftStartLevel, GiftPerLevel,
         giftRewardIDs, BoxStartLevel, BoxStartToKey, FailNextBox, CompleteNextBox, BoxKeyTime, treasureRewardIDs,
         NTreasureUnlockLv, NTreasureShowCon, NTreasureRewardIDs, treasureRewardRam, treasureRewardKey, treasureInitT,
         treasureLimiT, treasureSucSubT, treasureFailAddT, CompeteStart, CompeteCount, NextCompete, raceReward,
         PlayerRaceProSp, ChampionshipStart, ChampionshipTcd, ChampionshipLcd, ChampionshipShowT, ChampionshipReward,
         ChampionshipAI_T, ChampionshipAI_TV, ChampionshipAI_P, ChampionshipAI_PV, DailyLevelUnlockLv, DailyLevelNum,
         DailyLevelGiftLevels, DairlyGiftPoolStaL, DailyLevelFirstReTime, DailyLevelReTime, DailyLevelTimeCount,
         DailyLevelMaskLvIndex, TrophyLevelUnlockLv, TrophySpeLvTypeRank, TrophySpeLvTime, TrophyChalMinTime,
         OnlineLevelUnlockLv, NewYearNoticeShowT, NewYearStartT, NewYearEndT, NewYearSkinRewards, NewYearlLevelIndexs,
         NewYearLoadRewards, ValentineShowLevel, ValentineNoticeShowT, ValentineStartT, ValentineEndT,
         ValentineSkinRewards, ValentineLevelIndexs, ValentineLoadRewards, endlessLevelShowCon, endlessInitLevelCupN,
         endlessInitLevelWaterN, endlessStartDoubR, endlessDoubR, endlessDoubLim, endlessStartMaskR, endlessMaskR,
         endlessStartFifR, endlessFifR, showEndTipT, endlessLevelCoinP, endlessLevelCoinRatio, endlessEndCoinP,
         endlessEndCoinRatio, endlessLevelT, endLessLevelShowT, endLevelShowCon, endLevelTLevelRule, restartInitTimes,
         endlessLevelLimTCoinP, endlessLevelLimTCoinRatio, evChallUnlockLv, maskLvShowGap, uniqueLevelD,
         evChalllevelDiffRule, evChallStage, evChallRewards_First, evChallRewards_After, stickLevelUnlockLv,
         stickCirStartLv, afterHideStickTip, ballGapRatio, BallDownSpParam, BallupSpParam, BallMoveSpParam, BallUpH,
         StickDownGap, topDis_MainfunUI, curCupOffsetSp, tipAnimT, tipAnimHideDelay, lipstickLevelUnlockLv,
         lipstickLevelStartCom, lipstickLevelShowR, lipstickLevelShowD, lipstickLevelNum, lipstickLevelCoinR,
         lipsticklevelComCoin, lipstickNormalBtnS, lipModelBtnDelyT, lipstickFlyAnimT, lipstickBoxFlyAnimT,
         endgameUnlockLv, showRestartTipT, EvaluateShowLevel, InsertAdShowLevel, BannerShowLevel, InsertAdShowSpanTime,
         defaultInsertOnLine, insertRewardCoin, endlessInsertCoin, CoinItem, RaceLvActivityName, TresureActivityName,
         NewYearActivityName, ValentineActivityName, ArchiActivityName, ChampionshipName, SpecialGiftName,
         DeadReplayName, TimeLimitedActivityName, GiftLevelName, DailyLevelModelName, EvChallLevelModelName,
         OnlineTimeModelName, TrophyChallModelName, EndgameModelName, StickLevelModelName, LipstickLevelModelName,
         CupWaterUpT, CupDownMoveT, GSRatioAnimT, FlagShowScaleUT, FlagShowSV, FlagShowScaleDT, FlagMoveT,
         EvCardChangeUp, EvCardChangeDown, AIRandomNums, AIRandomSP, keyShakeAngleR, keyShakeT, keyShakeVibrato,
         CardScaleIniV, KeyFlyT, GiftScaleAniT, SigCardScaleT, SigCardMoveT, HomeMenu_KeyFlyT, waitAutoNext,
         taskBannerDownT, taskBannerAutoHidT, sliderMoveDisRatio, inertiaSliderSensitivity, scrollSlideInMoveP,
         cupUpRatio, cupOffsetSp, addSpeedRatio, perFlowWaterT, cubeRotInitAngle, cupMoveToCupT, cupResetPosT, cupUpT,
         cupDownT, vibrativeType, vibrativeT, sideSpaceGap, SpecialGiftStartLevel, SpecialGiftIntervalLevel,
         SpecialGiftReplayTime, SpecialGiftLimitTime, SpecialGiftIntervalTime, H5GameGuidance, EnterH5GameByGuide,
         EnterH5Game)

}  // namespace watersort
