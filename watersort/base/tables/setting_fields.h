// Written by content/watersort/tables/make: change it there.
#pragma once
#include "engine/core/describe.h"
#include "framework/tables/list_array.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// The settings of the game. Each is a line in content/watersort/tables/settings.txt, with the reason for its value.
struct SettingConfig {
    // ---- level path

    /// Number of locked levels that are visible above the newest one.
    int TopShowLevelNum = 0;
    /// First and last level with pour hints.
    std::vector<int> OpTipShowLvRange;
    /// How long a hint may take before the game says that it is being calculated (frames).
    int tipStepWaitFram = 0;

    // ---- coins

    /// Coins of a new player.
    int initCoinNum = 0;
    /// Factors on the bar with the swinging pointer, by which a video multiplies the coins of a won level.
    std::vector<int> ratioAnimV_f;
    /// Coins for a rewarded video on the skin screen.
    int skinUIAddCoinNumByAD = 0;
    /// Pause between two rewarded videos on the skin screen (s).
    int skinUIVideoBtnCD = 0;

    // ---- coin jar

    /// The player gets the coin jar after this level.
    int SavePortUnlockLevel = 0;
    /// Coins that fill the coin jar.
    int savePortFillV = 0;
    /// Coins that a rewarded video adds to the coin jar.
    int AddSavePortByAD = 0;
    /// Time between two wiggles of a full coin jar (s).
    int SavePortShakeCD = 0;

    // ---- help in a level

    /// Price in coins for more pours when all allowed ones are used up.
    int reliveStepCoinNum = 0;
    /// Number of pours that the player can buy when all allowed ones are used up.
    int reliveAddStep = 0;

    // ---- backgrounds and tubes

    /// Colour of texts on a light background, and on a dark one.
    std::vector<std::string> bgColorAdjustV;
    /// Opacity of the inside of tubes on a light background, and on a dark one (0-255).
    std::vector<int> cupInsideAlphs;
    /// Coins that replace a skin as a reward when no skin is left to win.
    int taskSkinUnlockCoin = 0;

    // ---- clean passes, restarts

    /// First level that earns a flower flag when it is won without a restart.
    int oncePassFlagShow = 0;
    /// Price in coins of the prop that is offered on a stuck board, when that offer is on.
    int replayAddPropCoinPrice = 0;
    /// Number of restarts after which the player can skip a level.
    int skipLvShowCon = 0;
    /// First level with the progress bar of the gift for completed tubes, if that gift is on.
    int showComPro = 0;
    /// Demonstration of the bottom tap (row of AnimaGuideConfig).
    int tapGuideAnimDataID = 0;
    /// Not read.
    int tapGuideShowTime = 0;
    /// Level with which the path continues after the last one of its table, in other colours.
    int cirStartLevel = 0;

    // ---- pour speed, quick finish

    /// Level that unlocks the timed boost of the pour speed, if that boost is on.
    int ThreeRatioUnlockLevel = 0;
    /// Not read.
    int hideThreeRatioCon = 0;
    /// Length of the timed boost of the pour speed (s).
    int ThreeRatioTime = 0;
    /// Demonstration of the pour speed (row of AnimaGuideConfig).
    int threeRatioAnimDataID = 0;
    /// After this level, an almost solved board can finish itself, if the player has switched that on in the settings.
    int QuickPassUnlockLevel = 0;
    /// Factor of the pour speed while a board finishes itself.
    int QuickPassAddRatio = 0;
    /// Number of levels in which the player is shown that a board can finish itself.
    int quickGuideLvNum = 0;
    /// Demonstration of a board that finishes itself (row of AnimaGuideConfig).
    int quickPassAnimDataID = 0;
    /// Demonstration that previews the effect of completed tubes (row of AnimaGuideConfig).
    int comEffPreViAnimDataID = 0;

    // ---- glitter levels

    /// First level in which some colours glitter.
    int shinmingShowS = 0;
    /// Levels from one with glittering colours to the next.
    int shinmingShowGap = 0;
    /// Kinds of levels in which colours can glitter, see DiffType.
    std::vector<int> shnimingShowL;
    /// Share of the colours of a level that glitter (%).
    int shnimingShowN = 0;
    /// Length of one twinkle of a glittering colour (0.1 s).
    int shnimingEff_Time = 0;

    // ---- daily reward

    /// Time after which the screen with the daily cards collects the reward by itself (s).
    int autoGetSec = 0;
    /// Sets of rewards for the daily cards, one of which is drawn (rows of NormalAwardConfig).
    std::vector<int> evDayRewardIDs;
    /// How long the daily wheel stays on the home screen (min).
    int wheelShowT = 0;
    /// Free spins of the daily wheel.
    int wheelFreeCount = 0;
    /// Additional spins of the daily wheel, each for a rewarded video.
    int wheelVideoCount = 0;
    /// Numbers of fields with small, good and best rewards on the daily wheel.
    std::vector<int> wheelRewardNum;
    /// Steps in which the daily wheel gathers speed, each with its time and its angle (ms_degrees).
    std::vector<std::string> wheelAddSpeValue;
    /// Speed from which the daily wheel slows down to a stop (degrees/s).
    int wheelTempSped = 0;
    /// Time in which the daily wheel reaches wheelTempSped after the steps of wheelAddSpeValue (ms).
    int wheelTempSpedT = 0;

    // ---- gift levels

    /// First level of the path with a gift.
    int GiftStartLevel = 0;
    /// Levels of the path from one gift to the next.
    int GiftPerLevel = 0;
    /// Sets of rewards for gifts on the path, one of which is drawn (rows of NormalAwardConfig).
    std::vector<int> giftRewardIDs;

    // ---- treasure hunt, older form

    /// Level of the path with the first treasure box.
    int BoxStartLevel = 0;
    /// Levels from a treasure box to its key.
    int BoxStartToKey = 0;
    /// Levels from the newest level to the new place of the key if the player was too late.
    int FailNextBox = 0;
    /// Levels from a found key to the next treasure box.
    int CompleteNextBox = 0;
    /// Time to reach the key of a treasure box (s).
    int BoxKeyTime = 0;
    /// Sets of rewards for treasure boxes, one of which is drawn (rows of NormalAwardConfig).
    std::vector<int> treasureRewardIDs;

    // ---- treasure hunt

    /// The first treasure hunt starts after this level.
    int NTreasureUnlockLv = 0;
    /// Levels to win before the next treasure hunt, which never starts on the same day.
    int NTreasureShowCon = 0;
    /// Sets of rewards for the boxes of a treasure hunt (rows of NormalAwardConfig).
    std::vector<int> NTreasureRewardIDs;
    /// Weights of the sets in NTreasureRewardIDs, for the first, second and third box.
    std::vector<ListArrayInt> treasureRewardRam;
    /// Keys that open the first, second and third box of a treasure hunt.
    std::vector<int> treasureRewardKey;
    /// Length of the first treasure hunt (s).
    int treasureInitT = 0;
    /// Shortest and longest time for a treasure hunt (s).
    std::vector<int> treasureLimiT;
    /// Time by which the next treasure hunt is shorter after a success (s).
    int treasureSucSubT = 0;
    /// Time by which the next treasure hunt is longer after a failure (s).
    int treasureFailAddT = 0;

    // ---- race

    /// First level of the first race.
    int CompeteStart = 0;
    /// Last level of a race minus its first level.
    int CompeteCount = 0;
    /// Levels from the end of a race to the start of the next one.
    int NextCompete = 0;
    /// Coins for the places 1 to 3 of a race.
    std::vector<int> raceReward;
    /// Pace of the four rivals in a race (min/level).
    std::vector<int> PlayerRaceProSp;

    // ---- championship

    /// After this level, championships replace the races, if they are on.
    int ChampionshipStart = 0;
    /// Pause after a championship (h).
    int ChampionshipTcd = 0;
    /// Levels to win before the next championship.
    int ChampionshipLcd = 0;
    /// Length of a championship (h).
    int ChampionshipShowT = 0;
    /// Coins for the places 1 to 3 of a championship.
    std::vector<int> ChampionshipReward;
    /// Time after which each of the four rivals in a championship scores again (min).
    std::vector<int> ChampionshipAI_T;
    /// Least and most tubes that a rival in a championship scores each time.
    std::vector<int> ChampionshipAI_TV;
    /// Chance that a rival in a championship scores too when the player wins a level, the leader first (%).
    std::vector<int> ChampionshipAI_P;
    /// How many tubes less and more than the player a rival in a championship can score when the player wins a level.
    std::vector<int> ChampionshipAI_PV;

    // ---- daily levels, older form

    /// After this level, the player can play daily runs.
    int DailyLevelUnlockLv = 0;
    /// Levels in a daily run.
    int DailyLevelNum = 0;
    /// Positions of the levels with a gift in a daily run.
    std::vector<int> DailyLevelGiftLevels;
    /// Sets of rewards for the gifts of a daily run, in the order of DailyLevelGiftLevels (rows of NormalAwardConfig).
    std::vector<int> DairlyGiftPoolStaL;
    /// Wait before the first daily run (s).
    int DailyLevelFirstReTime = 0;
    /// Wait between two daily runs (s).
    int DailyLevelReTime = 0;
    /// Time to finish a daily run (s).
    int DailyLevelTimeCount = 0;
    /// Positions of the levels with hidden colours in a daily run.
    std::vector<int> DailyLevelMaskLvIndex;

    // ---- trophy calendar

    /// After this level, the player can open the trophy calendar.
    int TrophyLevelUnlockLv = 0;
    /// Kinds of the special levels in the trophy calendar, see DiffType.
    std::vector<int> TrophySpeLvTypeRank;
    /// The number of entries is the number of weekdays with special levels, from Sunday on.
    std::vector<int> TrophySpeLvTime;
    /// First month of the trophy calendar (year, month).
    std::vector<int> TrophyChalMinTime;

    // ---- online chapters

    /// After this level, the player can play the chapters of the current season.
    int OnlineLevelUnlockLv = 0;

    // ---- new year

    /// First day of the announcement of the New Year festival (year, month, day).
    std::vector<int> NewYearNoticeShowT;
    /// First day of the New Year festival (year, month, day).
    std::vector<int> NewYearStartT;
    /// Last day of the New Year festival (year, month, day).
    std::vector<int> NewYearEndT;
    /// Skins that the New Year festival gives (skin ids).
    std::vector<int> NewYearSkinRewards;
    /// Report numbers of the two levels of the New Year festival.
    std::vector<int> NewYearlLevelIndexs;
    /// Rewards for visits during the New Year festival, one for each day (ItemType x 1000 + number).
    std::vector<int> NewYearLoadRewards;

    // ---- valentine

    /// First level at which players see the Valentine festival.
    int ValentineShowLevel = 0;
    /// First day of the announcement of the Valentine festival (year, month, day).
    std::vector<int> ValentineNoticeShowT;
    /// First day of the Valentine festival (year, month, day).
    std::vector<int> ValentineStartT;
    /// Last day of the Valentine festival (year, month, day).
    std::vector<int> ValentineEndT;
    /// Skins that the Valentine festival gives (skin ids).
    std::vector<int> ValentineSkinRewards;
    /// Report numbers of the two levels of the Valentine festival.
    std::vector<int> ValentineLevelIndexs;
    /// Rewards for visits during the Valentine festival, one for each day (ItemType x 1000 + number).
    std::vector<int> ValentineLoadRewards;

    // ---- endless

    /// After this level, the player can play the endless mode.
    int endlessLevelShowCon = 0;
    /// Number of tubes on the first board of an endless run.
    int endlessInitLevelCupN = 0;
    /// Units that fit into each tube on the first board of an endless run.
    int endlessInitLevelWaterN = 0;
    /// Tubes to complete in an endless run before two new ones can come at once.
    int endlessStartDoubR = 0;
    /// Chance that two new tubes come at once in an endless run (%).
    int endlessDoubR = 0;
    /// Number of tubes on an endless board from which on only one new tube comes at a time.
    int endlessDoubLim = 0;
    /// First board of an endless run with hidden colours.
    int endlessStartMaskR = 0;
    /// Chance of hidden colours on later boards of an endless run (%).
    int endlessMaskR = 0;
    /// First board of an endless run with five-unit tubes.
    int endlessStartFifR = 0;
    /// Chance of five-unit tubes on later boards of an endless run (%).
    int endlessFifR = 0;
    /// Delay before the tip on a stuck board of an endless run (ms).
    int showEndTipT = 0;
    /// Coins for each tube that was completed in an endless run with a clock.
    int endlessLevelCoinP = 0;
    /// Factor by which a video multiplies the coins of an endless run with a clock.
    int endlessLevelCoinRatio = 0;
    /// Coins for each completed tube when the endless mode with a clock closes.
    int endlessEndCoinP = 0;
    /// Factor by which a video multiplies the coins that are paid when the endless mode with a clock closes.
    int endlessEndCoinRatio = 0;
    /// Length of an endless run with a clock (s).
    int endlessLevelT = 0;
    /// How long the endless mode with a clock stays open (h).
    int endLessLevelShowT = 0;
    /// How long the endless mode with a clock stays closed in between (h).
    int endLevelShowCon = 0;
    /// Colours that are avoided on an endless board, each with the last board for which this holds (board_colour).
    std::vector<std::string> endLevelTLevelRule;
    /// Number of times that a stuck endless run can be reshuffled.
    int restartInitTimes = 0;
    /// Coins for each tube that was completed in an endless run without a clock.
    int endlessLevelLimTCoinP = 0;
    /// Factor by which a video multiplies the coins of an endless run without a clock.
    int endlessLevelLimTCoinRatio = 0;

    // ---- flower of the day

    /// After this level, the player can play the flower of the day.
    int evChallUnlockLv = 0;
    /// Days from one flower of the day with hidden colours to the next.
    int maskLvShowGap = 0;
    /// Number of different levels that the flower of the day uses before earlier ones can come again.
    int uniqueLevelD = 0;
    /// Difficulties of the flower of the day, by the player's level on the path (level_grades).
    std::vector<std::string> evChalllevelDiffRule;
    /// Numbers of days with a flower that earn a box.
    std::vector<int> evChallStage;
    /// Rewards in the boxes for daily flowers, in the first round (kind_id_number).
    std::vector<std::string> evChallRewards_First;
    /// Rewards in the boxes for daily flowers, in every later round (kind_id_number).
    std::vector<std::string> evChallRewards_After;

    // ---- stick mode

    /// After this level, the player can play the stick mode.
    int stickLevelUnlockLv = 0;
    /// Level with which the stick mode continues after its last one.
    int stickCirStartLv = 0;
    /// How long the tip in the stick mode is shown (s).
    int afterHideStickTip = 0;
    /// Gap between two beads on a stick (ball heights).
    int ballGapRatio = 0;
    /// Speed of beads that settle on a stick (units/s).
    int BallDownSpParam = 0;
    /// Speed of beads that are lifted from a stick (units/s).
    int BallupSpParam = 0;
    /// Speed of beads that fly to another stick (units/s).
    int BallMoveSpParam = 0;
    /// Height above the stick at which lifted beads hover (% of the stick).
    int BallUpH = 0;
    /// Height of a stick's foot (units).
    int StickDownGap = 0;
    /// Not read.
    int topDis_MainfunUI = 0;
    /// Space between sticks, for 2, 3, 4... sticks in a row (base, gap).
    std::vector<ListArrayInt> curCupOffsetSp;

    // ---- lip balm series

    /// Length of each step in the animation of the lip balm title (ms).
    int tipAnimT = 0;
    /// How long the lip balm title is shown (ms).
    int tipAnimHideDelay = 0;
    /// Level from which on the player can be offered the lip balm series.
    int lipstickLevelUnlockLv = 0;
    /// Pours in a level before the lip balm series is offered.
    int lipstickLevelStartCom = 0;
    /// Levels to win on the same day before the lip balm series is offered.
    int lipstickLevelShowR = 0;
    /// Most offers of the lip balm series (per day).
    int lipstickLevelShowD = 0;
    /// Levels in a lip balm series.
    int lipstickLevelNum = 0;
    /// Factor by which a video multiplies the coins of a lip balm level.
    int lipstickLevelCoinR = 0;
    /// Coins for a whole lip balm series.
    int lipsticklevelComCoin = 0;
    /// Delay before the button without a video appears after a lip balm level (ms).
    int lipstickNormalBtnS = 0;
    /// Delay before the buttons appear in the pop-ups of the lip balm series (ms).
    int lipModelBtnDelyT = 0;
    /// Time in which a balm flies into its box (ms).
    int lipstickFlyAnimT = 0;
    /// Time in which the box of balms flies off (ms).
    int lipstickBoxFlyAnimT = 0;

    // ---- last drops

    /// After this level, the player can play the last drops.
    int endgameUnlockLv = 0;
    /// Time between two tips on a stuck board of the last drops (ms).
    int showRestartTipT = 0;

    // ---- ads

    /// Level after which the player is asked for a rating.
    int EvaluateShowLevel = 0;
    /// First level that can end with an interstitial.
    int InsertAdShowLevel = 0;
    /// First level with the ad banner.
    int BannerShowLevel = 0;
    /// Not read.
    int InsertAdShowSpanTime = 0;
    /// Not read.
    std::string defaultInsertOnLine;
    /// Coins in the gift for completed tubes, if that gift is on.
    int insertRewardCoin = 0;
    /// Coins in the gift for completed tubes of the endless mode, if that gift is on.
    int endlessInsertCoin = 0;

    // ---- names in reports

    /// Item id of coins in reports.
    int CoinItem = 0;
    /// Name of the race in reports.
    std::string RaceLvActivityName;
    /// Name of both forms of the treasure hunt in reports.
    std::string TresureActivityName;
    /// Name of the New Year festival in reports.
    std::string NewYearActivityName;
    /// Name of the Valentine festival in reports.
    std::string ValentineActivityName;
    /// Name of the task rewards in reports.
    std::string ArchiActivityName;
    /// Name of the championship in reports.
    std::string ChampionshipName;
    /// Name of the gardener's basket in reports, which offers props.
    std::string SpecialGiftName;
    /// Name in reports of the offer of a prop on a stuck board.
    std::string DeadReplayName;
    /// Name of the season chapters in reports.
    std::string TimeLimitedActivityName;
    /// Name of the gifts on the path in reports.
    std::string GiftLevelName;
    /// Name of the daily runs in reports.
    std::string DailyLevelModelName;
    /// Name of the flower of the day in reports.
    std::string EvChallLevelModelName;
    /// Name in reports of the mode with the levels of the season chapters.
    std::string OnlineTimeModelName;
    /// Name of the trophy calendar in reports.
    std::string TrophyChallModelName;
    /// Name of the last drops in reports.
    std::string EndgameModelName;
    /// Name of the stick mode in reports.
    std::string StickLevelModelName;
    /// Name of the lip balm series in reports.
    std::string LipstickLevelModelName;

    // ---- motion

    /// Time in which the water on the path rises to the next level (ms).
    int CupWaterUpT = 0;
    /// Not read.
    int CupDownMoveT = 0;
    /// Time for one sweep of the pointer that multiplies coins (ms).
    int GSRatioAnimT = 0;
    /// Time in which the flower flag grows (ms).
    int FlagShowScaleUT = 0;
    /// Largest size of the flower flag (%).
    int FlagShowSV = 0;
    /// Time in which the flower flag shrinks again (ms).
    int FlagShowScaleDT = 0;
    /// Time in which the flower flag flies to its place (ms).
    int FlagMoveT = 0;
    /// Time for the first half of a daily card's turn (ms).
    int EvCardChangeUp = 0;
    /// Time for the second half of a daily card's turn (ms).
    int EvCardChangeDown = 0;
    /// Number of names on each reel that chooses the rivals of a race.
    std::vector<int> AIRandomNums;
    /// Speed of the reels that choose the rivals of a race (units/s).
    int AIRandomSP = 0;
    /// Angle by which the key on the path wiggles when the player looks for it (degrees).
    int keyShakeAngleR = 0;
    /// How long the key on the path wiggles (ms).
    int keyShakeT = 0;
    /// Number of times that the key on the path wiggles.
    int keyShakeVibrato = 0;
    /// Not read.
    double CardScaleIniV = 0;
    /// Time in which a key flies to its treasure box (ms).
    int KeyFlyT = 0;
    /// Time in which a gift grows (ms).
    int GiftScaleAniT = 0;
    /// Time in which a card from a gift shrinks to its size in the row (ms).
    int SigCardScaleT = 0;
    /// Time in which a card from a gift moves to its place in the row (ms).
    int SigCardMoveT = 0;
    /// Time in which a key flies between the path and the treasure hunt (ms).
    int HomeMenu_KeyFlyT = 0;
    /// Time to look at the opened gifts before a second opening is offered (ms).
    int waitAutoNext = 0;
    /// Time in which the banner of a finished task drops in (ms).
    int taskBannerDownT = 0;
    /// How long the banner of a finished task is shown (ms).
    int taskBannerAutoHidT = 0;
    /// How far the path scrolls, compared with the finger's movement (%).
    int sliderMoveDisRatio = 0;
    /// Share of the remaining distance that the path glides per second after a swipe (%).
    int inertiaSliderSensitivity = 0;
    /// Longest glide of the path after a swipe, as a share of a level's height (%).
    int scrollSlideInMoveP = 0;

    // ---- board

    /// How far a chosen tube rises, and the height of its inside (units).
    std::vector<int> cupUpRatio;
    /// Not read.
    std::vector<ListArrayInt> cupOffsetSp;
    /// Pour speed that a tap on the filling tube adds (factor).
    int addSpeedRatio = 0;
    /// Time in which one unit pours (ms).
    int perFlowWaterT = 0;
    /// Not read.
    int cubeRotInitAngle = 0;
    /// Time in which a tube moves to the one into which it pours (ms).
    int cupMoveToCupT = 0;
    /// Time in which a tube moves back after pouring (ms).
    int cupResetPosT = 0;
    /// Time in which a tube is lifted (ms).
    int cupUpT = 0;
    /// Time in which a tube is put down (ms).
    int cupDownT = 0;
    /// Strength of a vibration.
    int vibrativeType = 0;
    /// Length of a vibration (ms).
    int vibrativeT = 0;
    /// Not read.
    int sideSpaceGap = 0;

    // ---- gardener's basket

    /// Level of the first gardener's basket with props.
    int SpecialGiftStartLevel = 0;
    /// Levels from one gardener's basket to the next.
    int SpecialGiftIntervalLevel = 0;
    /// Number of setbacks in the newest level after which a gardener's basket comes early.
    int SpecialGiftReplayTime = 0;
    /// How long a gardener's basket is offered (s).
    int SpecialGiftLimitTime = 0;
    /// Pause between two gardener's baskets (s).
    int SpecialGiftIntervalTime = 0;

    // ---- web game

    /// Name in reports of the hint at the web game.
    std::string H5GameGuidance;
    /// Name in reports of the web game when the player enters it from the hint.
    std::string EnterH5GameByGuide;
    /// Name in reports of the web game when the player enters it directly.
    std::string EnterH5Game;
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
