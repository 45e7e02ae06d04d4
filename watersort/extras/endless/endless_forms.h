#pragma once
#include "engine/core/args.h"
#include "watersort/extras/endless/endless_mode.h"

#include <optional>

namespace watersort {

/// Without a clock: the run goes on for days, and ends when no pour is left and the board was shuffled often enough.
class EndlessLevelControl : public EndlessMode {
public:
    EndlessLevelControl();
    static EndlessLevelControl* Running();

    int CurRestartTimes() const { return Data().curRestartTimes; }
    /// The player has agreed.
    void Shuffle();
    /// The next entry begins another one.
    void FinishRun();
    /// The present one ends as all do, with its coins, and another one follows.
    void RestartRun() override;
    bool TakeRestart() { return std::exchange(isRestarting, false); }

    std::string Title() const override;
    std::string NoWayTip() const override;
    void OnStuck() override;
    void OnRestartPressed() override;
    bool OffersNewRun() const override { return true; }

private:
    void BeginRun() override;
    bool isRestarting = false;
};

/// With a clock: runs of two minutes, on some days. What they bring together is paid again when the day is over.
class EndLessTLevelControl : public EndlessMode {
public:
    EndLessTLevelControl();
    static EndLessTLevelControl* Running();

    int SecondsLeft() const { return Data().secondsLeft; }
    /// Until the mode closes; 0 while it is closed.
    int CurShowTimeCount();
    /// Gives the coins that it has brought for the jar. The next entry begins another one.
    int FinishRun();
    /// Gives the tubes of all runs that are still to be paid together.
    int FinishWindow() { return std::exchange(Data().culComCupNum, 0); }

    void OnInit() override;
    std::string_view UnlockWords() const override { return "EndlessTime_Unlock"; }
    std::string Title() const override { return ""; }
    std::string NoWayTip() const override;
    void OnStuck() override;
    void OnRestartPressed() override;
    void OnShown(Object& screen) override;

private:
    void BeginRun() override;
    void OnLeave() override;
    Task<> RunClock();
    void OnGamePause(const Args* args);

    TaskScope clock;
    std::optional<Countdown> clockWhileAway;
};

}  // namespace watersort
