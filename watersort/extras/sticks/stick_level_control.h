#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/player/levels/side_mode.h"

namespace watersort {

struct StickLevelData {
    int curSelectLevelIndex = 1;  ///< is played next
    int curMaxLevelIndex = 1;     ///< the highest that was reached
    bool isAreadyUnlock = false;
    bool isComGuide = false;  ///< the player has been led into the first one
    SavedBoard board;
};
DESCRIBE(StickLevelData, curSelectLevelIndex, curMaxLevelIndex, isAreadyUnlock, isComGuide, board)

class StickLevelManager : public RecordManager<StickLevelData> {
public:
    StickLevelManager() : RecordManager("StickLevelManager") {}
};

/// The bead garden: numbered levels of its own, played with beads on sticks. Behind the last row of its table they go
/// on from a later one, in other colours.
class StickLevelControl : public SideMode {
public:
    StickLevelControl();
    static StickLevelControl& Instance();
    void OnInit() override;

    int CurSelectLevelIndex() const { return Data().curSelectLevelIndex; }
    int CurMaxLevelIndex() const { return Data().curMaxLevelIndex; }
    /// One that the player has reached.
    void Select(int level);
    /// From then on he has reached it.
    void PlayLevel(int level);

    /// The player is still to be led into the first level.
    bool IsGuiding() const { return IsAreadyUnlock() && !Data().isComGuide; }
    void EndGuide();

    /// The last won level was the newest one. True once.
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

    LateLevels levels{LevelConfigType::StickLevelConfig};
    bool isLevelUp = false;
};

}  // namespace watersort
