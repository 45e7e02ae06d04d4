#pragma once
#include "engine/core/args.h"
#include "framework/data/record_manager.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/endless/endless_mode.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace watersort {

struct EndlessLevelData : EndlessProgress {
    std::vector<int> cups;     ///< tubes in each line of the board
    bool isFirstStart = true;  ///< the player has not been told yet that it may be shuffled
    int curRestartTimes = 0;   ///< how often that is still possible
};
DESCRIBE(EndlessLevelData, cups, curUseLevels, curUseFifLevels, isAlreadyUnlock, levelDataStr, stepRecoder,
         nextLevelDatas, curUseLevelIndex, curAlreadyUseLevelIndex, culComCups, curVirtualLevelIndex, isFirstStart,
         maxComCupNum, nextLevelCupInitNum, curCulSavePortCoin, curRestartTimes, level, curStep, isTapReady, isMask,
         isInLevel)

class EndlessLevelManager : public RecordManager<EndlessLevelData> {
public:
    EndlessLevelManager() : RecordManager("EndlessLevelManager") {}
};

/// Without a clock: the run goes on for days, and ends when no pour is left and the board was shuffled often enough.
class EndlessLevelControl : public EndlessMode {
public:
    EndlessLevelControl();
    static EndlessLevelControl* Running();

    int CurRestartTimes() const { return Data().curRestartTimes; }
    /// The player has agreed.
    void Shuffle();
    /// The present one ends as all do, with its coins, and another one follows.
    void RestartRun() override;
    bool TakeRestart() { return std::exchange(isRestarting, false); }

    std::string Title() const override;
    std::string NoWayTip() const override;
    void OnStuck() override;
    void OnRestartPressed() override;
    bool OffersNewRun() const override { return true; }

    void SaveCurLevelCups() override;

private:
    EndlessLevelData& Data() const override;
    void BeginRun() override;
    bool isRestarting = false;
};

struct EndLessTLevelData : EndlessProgress {
    int64_t lastEndTimeStamp = 0;  ///< when the mode closed, in ms
    int64_t lastTimeStamp = 0;     ///< up to when its time was counted, in ms
    int curTimeCount = 0;          ///< seconds until it closes; 0 while it is closed
    int culComCupNum = 0;          ///< tubes of all runs since it opened
    int secondsLeft = 0;           ///< of the run
};
DESCRIBE(EndLessTLevelData, isAlreadyUnlock, lastEndTimeStamp, lastTimeStamp, curTimeCount, culComCupNum, maxComCupNum,
         secondsLeft, isInLevel, curUseLevels, curUseFifLevels, nextLevelDatas, curUseLevelIndex,
         curAlreadyUseLevelIndex, culComCups, curVirtualLevelIndex, nextLevelCupInitNum, curCulSavePortCoin, isMask,
         level, levelDataStr, stepRecoder, curStep, isTapReady)

class EndLessTLevelManager : public RecordManager<EndLessTLevelData> {
public:
    EndLessTLevelManager() : RecordManager("EndLessTLevelManager") {}
};

/// With a clock: runs of two minutes, on some days. What they bring together is paid again when the day is over.
class EndLessTLevelControl : public EndlessMode {
public:
    EndLessTLevelControl();
    static EndLessTLevelControl* Running();

    int SecondsLeft() const { return Data().secondsLeft; }
    /// Until the mode closes; 0 while it is closed.
    int CurShowTimeCount();
    /// Gives the coins that it has brought for the jar.
    int FinishRun();
    /// Gives the tubes of all runs that are still to be paid together.
    int FinishWindow() { return std::exchange(Data().culComCupNum, 0); }

    void OnInit() override;
    std::string_view UnlockWords() const override { return "EndlessTime_Unlock"; }
    std::string Title() const override { return ""; }
    std::string NoWayTip() const override;
    void OnStuck() override;
    void OnRestartPressed() override;
    bool IsOver() const override { return SecondsLeft() < 1; }
    void OnShown(Object& screen) override;

private:
    EndLessTLevelData& Data() const override;
    void BeginRun() override;
    void OnLeave() override;
    Task<> RunClock();
    void OnGamePause(const Args* args);

    TaskScope clock;
    std::optional<Countdown> clockWhileAway;
};

}  // namespace watersort
