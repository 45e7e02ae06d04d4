#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/player/levels/side_mode.h"

namespace watersort {

struct StickLevelData {
    int curSelectLevelIndex = 1;  ///< the level that is played next
    int curMaxLevelIndex = 1;     ///< the highest level that was reached
    bool isAreadyUnlock = false;
    bool isComGuide = false;  ///< the player has been guided into the first level
    SavedBoard board;
};
DESCRIBE(StickLevelData, curSelectLevelIndex, curMaxLevelIndex, isAreadyUnlock, isComGuide, board)

class StickLevelManager : public RecordManager<StickLevelData> {
public:
    StickLevelManager() : RecordManager("StickLevelManager") {}
};

/// The bead garden: a mode with its own path of levels, in which beads on sticks are sorted. After the last row of the
/// table, the rows from Setting().stickCirStartLv on are repeated in other colours.
class StickLevelControl : public SideMode {
public:
    StickLevelControl();
    static StickLevelControl& Instance();
    void OnInit() override;

    int CurSelectLevelIndex() const { return Data().curSelectLevelIndex; }
    int CurMaxLevelIndex() const { return Data().curMaxLevelIndex; }
    /// Selects the level to play next, but none beyond the highest level that the player has reached.
    void Select(int level);
    /// Starts a level, even if the player hasn't reached it yet. It then counts as reached.
    void PlayLevel(int level);

    /// Whether the player still has to be guided into the first level.
    bool IsGuiding() const { return IsAreadyUnlock() && !Data().isComGuide; }
    void EndGuide();

    /// Whether the player has just won the newest level. Returns true only once for each such win.
    bool TakeLevelUp() { return std::exchange(isLevelUp, false); }

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override { return 700000 + CurSelectLevelIndex(); }
    int CurCirMixParam() const override;
    int Colours() const override;
    std::string Subtitle() const override;
    bool PaysForLevel(bool) const override { return isLevelUp; }
    void ComOneLevel() override;

protected:
    SideModeState State() const override { return {Data().isAreadyUnlock, Data().board}; }
    bool IsOn() const override { return Features().isOpenStickLevelModel; }
    int LastLevelWithout() const override { return Setting().stickLevelUnlockLv; }
    PopUIType Announcement() const override { return {8, "StickLevelUnlockPopUI", "StickModelUnlockPopUI"}; }
    std::string ReportName() const override { return Setting().StickLevelModelName; }
    void OpenHome(PageType page, bool levelUp) override;

private:
    static StickLevelData& Data();

    LazyLevelTable levels{LevelConfigType::StickLevelConfig};
    bool isLevelUp = false;
};

}  // namespace watersort
