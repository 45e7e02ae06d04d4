#pragma once
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/extras/endless/endless_bar.h"
#include "watersort/extras/endless/endless_run.h"
#include "watersort/player/levels/side_mode.h"

#include <memory>
#include <string_view>

namespace watersort {

/// What both forms remember: the present run with its board, and the best of those before.
struct EndlessProgress : SavedBoard, EndlessRun {
    bool isAlreadyUnlock = false;
    int maxComCupNum = 0;    ///< the most tubes in one run
    bool isInLevel = false;  ///< the board is on the screen
};

/// What happens on an endless board, as messages.
struct EndlessEventType {
    /// Another number of tubes is completed in this run.
    static constexpr std::string_view RefreshComCupNumShowInEndless = "RefreshComCupNumShowInEndless";
    static constexpr std::string_view BreakRecord = "BreakRecord";  ///< it is the best one from now on
    /// A second has passed: bool, it counts.
    static constexpr std::string_view RefreshEndlessTimeCountShow = "RefreshEndlessTimeCountShow";
    /// There is more or less time until the mode closes.
    static constexpr std::string_view RefreshEndlessShowT = "RefreshEndlessShowT";
};

/// One board that never ends: a completed tube goes, and a new one comes in its place. This is what the two forms
/// share; ProcessDyConfig says which of them the build has.
class EndlessMode : public SideMode, public EndlessBoard {
public:
    /// None when the build has neither.
    static Owned<LevelMode> Make();
    static EndlessMode& Instance();

    int ComCups() const { return Data().culComCups; }
    int MaxComCupNum() const { return Data().maxComCupNum; }
    /// Key of what is said when it opens.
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
    /// It is paid: the next entry begins another one.
    void CloseRun();

    void OnShown(Object& screen) override;

    void EnterModel() override;

protected:
    EndlessMode(const LateLevels& levels, bool hasFiveUnits);
    virtual EndlessProgress& Data() const = 0;
    SideModeState State() const override { return {Data().isAlreadyUnlock, Data()}; }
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
    bool isEnding = false, isRecordTold = false;
    TaskScope ending;
};

}  // namespace watersort
