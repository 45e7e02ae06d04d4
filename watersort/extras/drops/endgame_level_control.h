#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/player/levels/side_mode.h"

#include <vector>

namespace watersort {

struct EndgameLevelData {
    int curSelectLevelIndex = 1;
    std::vector<int> alreadyComLevelIndexs;
    std::vector<int> alreadyUnlockLevelIndexs;  ///< unlocked levels that aren't won yet
    std::vector<int> unlockButNotStartIndexs;   ///< unlocked levels that were never tried; the first try is free
    bool isAreadyUnlock = false;
    bool isComGuide = false;  ///< whether the player has been guided to this mode
    SavedBoard board;
    bool isBoardWaiting = false;  ///< whether the player has left a level half played
};
DESCRIBE(EndgameLevelData, curSelectLevelIndex, alreadyComLevelIndexs, alreadyUnlockLevelIndexs,
         unlockButNotStartIndexs, isAreadyUnlock, isComGuide, board, isBoardWaiting)

class EndgameLevelManager : public RecordManager<EndgameLevelData> {
public:
    EndgameLevelManager() : RecordManager("EndgameLevelManager") {}
};

/// Whether a level of the last drops can be played, and whether a try is free.
enum class DropState {
    Locked,
    Open,   ///< not tried yet, or left half played; free
    Again,  ///< tried before and not won; costs a video
    Won,
};

/// The last drops: boards that are nearly sorted, whose solution has to be found. They are unlocked one by one as the
/// player reaches further levels, can be chosen in any order, and are played without props.
class EndgameLevelControl : public SideMode {
public:
    EndgameLevelControl();
    static EndgameLevelControl& Instance();

    const LevelTable& Levels() const { return levels.Rows(); }
    DropState StateOf(int level) const;
    int CurSelectLevelIndex() const { return Data().curSelectLevelIndex; }
    void Select(int level);
    /// Selects the level that was left half played, otherwise the first one that isn't won.
    void SelectNext();

    bool IsGuided() const { return IsAreadyUnlock() && !Data().isComGuide; }
    void EndGuide();

    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(CurSelectLevelIndex()); }
    int GetLevelReportIndex() const override;
    std::string Title() const override;
    std::string Subtitle() const override;
    std::string NoWayTip() const override;
    void OnStuck() override;

    /// Whether a level must be resumed when the game starts. One that the player has left isn't resumed.
    bool HasSavedBoard() const override { return !Data().isBoardWaiting && SideMode::HasSavedBoard(); }
    void CheckModelUnlock() override;
    void EnterModel() override;
    void ComOneLevel() override;

protected:
    SideModeState State() const override { return {Data().isAreadyUnlock, Data().board}; }
    bool IsOn() const override { return Features().isOpenEndgameLevelModel; }
    int LastLevelWithout() const override { return Setting().endgameUnlockLv; }
    PopUIType Announcement() const override { return {7, "EndgameLevelUnlockPopUI"}; }
    std::string ReportName() const override { return Setting().EndgameModelName; }
    void OnLeave() override;

private:
    EndgameLevelData& Data() const;
    /// Unlocks the levels of this mode for which the player has come far enough on the main path.
    void CheckAlreadyUnlockLv();
    bool IsHalfPlayed(int level) const;

    LazyLevelTable levels{LevelConfigType::EndgameLevelConfig};
};

}  // namespace watersort
