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
    std::vector<int> cups;     ///< number of tubes in each line of the board
    bool isFirstStart = true;  ///< the player hasn't been told yet that the board can be shuffled
    int curRestartTimes = 0;   ///< how often the board can still be shuffled
};
DESCRIBE(EndlessLevelData, cups, curUseLevels, curUseFifLevels, isAlreadyUnlock, levelDataStr, stepRecoder,
         nextLevelDatas, curUseLevelIndex, curAlreadyUseLevelIndex, culComCups, curVirtualLevelIndex, isFirstStart,
         maxComCupNum, nextLevelCupInitNum, curCulSavePortCoin, curRestartTimes, level, curStep, isTapReady, isMask,
         isInLevel)

class EndlessLevelManager : public RecordManager<EndlessLevelData> {
public:
    EndlessLevelManager() : RecordManager("EndlessLevelManager") {}
};

/// The endless mode without a time limit. A run can last for days, and ends when no pour is left and the board can't be
/// shuffled again.
class EndlessLevelControl : public EndlessMode {
public:
    EndlessLevelControl();
    static EndlessLevelControl* Running();

    int CurRestartTimes() const { return Data().curRestartTimes; }
    /// Shuffles the colours on the board. Does nothing if the shuffles of this run are used up.
    void Shuffle();
    /// Ends the current run, which pays its coins, and starts another one.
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
    int64_t lastEndTimeStamp = 0;  ///< when the mode was last available, in ms
    int64_t lastTimeStamp = 0;     ///< when curTimeCount was last updated, in ms
    int curTimeCount = 0;          ///< seconds for which the mode is still available, or 0
    int culComCupNum = 0;          ///< tubes completed in all runs that are still to be paid together
    int secondsLeft = 0;           ///< seconds left in the run
};
DESCRIBE(EndLessTLevelData, isAlreadyUnlock, lastEndTimeStamp, lastTimeStamp, curTimeCount, culComCupNum, maxComCupNum,
         secondsLeft, isInLevel, curUseLevels, curUseFifLevels, nextLevelDatas, curUseLevelIndex,
         curAlreadyUseLevelIndex, culComCups, curVirtualLevelIndex, nextLevelCupInitNum, curCulSavePortCoin, isMask,
         level, levelDataStr, stepRecoder, curStep, isTapReady)

class EndLessTLevelManager : public RecordManager<EndLessTLevelData> {
public:
    EndLessTLevelManager() : RecordManager("EndLessTLevelManager") {}
};

/// The endless mode with a time limit: runs of two minutes, available on some days. When the mode is no longer
/// available, the tubes of all runs together are paid once more.
class EndLessTLevelControl : public EndlessMode {
public:
    EndLessTLevelControl();
    static EndLessTLevelControl* Running();

    int SecondsLeft() const { return Data().secondsLeft; }
    /// Returns the seconds for which the mode is still available, or 0 if it isn't.
    int CurShowTimeCount();
    /// Ends the run and returns the coins that the player gets for the coin jar.
    int FinishRun();
    /// Returns the number of tubes from all runs that are still to be paid together, and resets it to 0.
    int TakeUnpaidTubes() { return std::exchange(Data().culComCupNum, 0); }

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
