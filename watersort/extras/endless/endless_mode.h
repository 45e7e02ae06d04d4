#pragma once
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/extras/endless/endless_bar.h"
#include "watersort/extras/endless/endless_run.h"
#include "watersort/player/levels/side_mode.h"

#include <memory>
#include <string_view>

namespace watersort {

/// Saved data of an endless mode: the current run with its board, and the player's record.
struct EndlessProgress : SavedBoard, EndlessRun {
    bool isAlreadyUnlock = false;
    int maxComCupNum = 0;    ///< the most tubes completed in one run
    bool isInLevel = false;  ///< whether the player is in the run, which is then resumed at startup
};

/// Names of the messages that the endless modes send.
struct EndlessEventType {
    /// Sent when the number of completed tubes in the run has changed.
    static constexpr std::string_view RefreshComCupNumShowInEndless = "RefreshComCupNumShowInEndless";
    static constexpr std::string_view BreakRecord = "BreakRecord";  ///< sent when the run beats the record
    /// Sent every second during a run with a time limit. The value, a bool, is false if the clock was stopped.
    static constexpr std::string_view RefreshEndlessTimeCountShow = "RefreshEndlessTimeCountShow";
    /// Sent when the time for which the mode is still available has changed.
    static constexpr std::string_view RefreshEndlessShowT = "RefreshEndlessShowT";
};

/// Base class of the endless modes, in which new tubes take the place of completed ones. There is one with and one
/// without a time limit, and ProcessDyConfig decides which of them the build has.
class EndlessMode : public SideMode, public EndlessBoard {
public:
    /// Creates the endless mode of this build. Returns nullptr if it has none.
    static Owned<LevelMode> Make();
    static EndlessMode& Instance();

    int ComCups() const { return Data().culComCups; }
    int MaxComCupNum() const { return Data().maxComCupNum; }
    /// Returns the key of the text that announces the mode.
    virtual std::string_view UnlockWords() const { return "Endless_Unlock"; }

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override { return -1; }
    bool IsMaskLevel() const override { return Data().isMask; }
    std::optional<Board> TakeSavedBoard() override;
    bool HasSavedBoard() const override { return IsOn() && Data().isInLevel; }

    EndlessBoard* Endless() override { return this; }
    std::vector<Tube> NextTubes() override;
    void TakeBack(const std::vector<Tube>& tubes) override;
    int CompletedTubes() const override { return ComCups(); }
    bool IsOver() const override { return isEnding; }
    void RestartRun() override;
    /// Discards the run, so that the next visit begins another one. Called when the run is paid.
    void ForgetRun();

    void OnShown(Object& screen) override;

    void EnterModel() override;

protected:
    EndlessMode(const LazyLevelTable& levels, bool hasFiveUnits);
    virtual EndlessProgress& Data() const = 0;
    SideModeState State() const override { return {Data().isAlreadyUnlock, Data()}; }
    bool IsOn() const override { return Features().isOpenEndlessModel; }
    int LastLevelWithout() const override { return Setting().endlessLevelShowCon; }
    PopUIType Announcement() const override { return {23, "EndlessLevelUnlockUI", "EndLessUnlockPopUI"}; }
    std::string ReportName() const override;
    /// Called when the player leaves the board. The run is kept, so that it can be continued.
    void OnLeave() override;

    virtual void BeginRun();
    /// Ends the run and opens `screen`, which shows and pays its result. Further calls do nothing.
    void EndRun(std::string screen);

private:
    Task<> ShowEnd(std::string screen);
    Tube TakeTube();
    bool IsDoubleDue() const;
    EndlessTubeSupply& Supply();

    const LazyLevelTable levels;
    const bool hasFiveUnits;
    std::unique_ptr<EndlessTubeSupply> supply;
    Owned<EndlessBar> bar;
    bool isEnding = false, isRecordTold = false;
    TaskScope ending;
};

}  // namespace watersort
