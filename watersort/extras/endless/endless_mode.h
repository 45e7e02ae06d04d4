#pragma once
#include "engine/core/handlers.h"
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/endless/endless_bar.h"
#include "watersort/extras/endless/endless_run.h"
#include "watersort/player/levels/side_mode.h"

#include <memory>

namespace watersort {

struct EndlessData {
    SideModeState mode;
    EndlessRun run;
    bool isInLevel = false;  ///< the board is on the screen
    int maxComCupNum = 0;    ///< the most tubes in one of the runs before

    // ---- without a clock
    int curRestartTimes = 0;  ///< how often the board may still be shuffled
    bool isTipShown = false;  ///< of that

    // ---- with a clock
    int secondsLeft = 0;  ///< of the run
    Countdown window;     ///< the mode is open, or closed, for so long
    bool isOpen = false;
    int culComCupNum = 0;  ///< tubes of all runs since it opened
};
DESCRIBE(EndlessData, mode, run, isInLevel, maxComCupNum, curRestartTimes, isTipShown, secondsLeft, window, isOpen,
         culComCupNum)

class EndlessLevelManager : public RecordManager<EndlessData> {
public:
    EndlessLevelManager() : RecordManager("EndlessLevelManager") {}
};

/// One board that never ends: a completed tube goes, and a new one comes in its place. This is what the two forms
/// share; ProcessDyConfig says which of them the build has.
class EndlessMode : public SideMode, public EndlessBoard {
public:
    /// None when the build has neither.
    static Owned<LevelMode> Make();
    static EndlessMode& Instance();

    int ComCups() const { return Data().run.comCups; }
    int MaxComCupNum() const { return Data().maxComCupNum; }
    bool IsRecordBroken() const { return MaxComCupNum() > 0 && ComCups() > MaxComCupNum(); }
    /// Key of what is said when it opens.
    virtual std::string_view UnlockWords() const { return "Endless_Unlock"; }
    /// Tubes have come or gone, or a second of the run has.
    Handlers<> onChanged;

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override { return -1; }
    bool IsMaskLevel() const override { return Data().run.isMask; }
    std::optional<Board> TakeSavedBoard() override;
    bool HasSavedBoard() const override { return IsOn() && Data().isInLevel; }

    EndlessBoard* Endless() override { return this; }
    std::vector<Tube> NextTubes() override;
    void TakeBack(const std::vector<Tube>& tubes) override;
    int CompletedTubes() const override { return ComCups(); }
    void RestartRun() override;

    void OnShown(Object& screen) override;

    void EnterModel() override;

protected:
    EndlessMode(const LateLevels& levels, bool hasFiveUnits);
    static EndlessData& Data();
    SideModeState& State() const override { return Data().mode; }
    bool IsOn() const override { return Features().isOpenEndlessModel; }
    int LastLevelWithout() const override { return Setting().endlessLevelShowCon; }
    PopUIType Announcement() const override { return {23, "EndlessLevelUnlockUI", "EndLessUnlockPopUI"}; }
    std::string ReportName() const override;
    /// The run stays as it is.
    void OnLeave() override;

    virtual void BeginRun();
    /// The run is over, once: `screen` shows what it has brought.
    void EndRun(std::string screen);

private:
    Task<> ShowEnd(std::string screen);
    Tube TakeTube();
    bool IsDoubleDue() const;
    EndlessStream& Stream();

    const LateLevels levels;
    const bool hasFiveUnits;
    std::unique_ptr<EndlessStream> stream;
    Owned<EndlessBar> bar;
    bool isEnding = false;
    TaskScope ending;
};

}  // namespace watersort
