#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/player/levels/side_mode.h"

#include <vector>

namespace watersort {

struct EndgameLevelData {
    int curSelectLevelIndex = 1;
    std::vector<int> alreadyComLevelIndexs;
    std::vector<int> alreadyUnlockLevelIndexs;  ///< open, and still to be won
    std::vector<int> unlockButNotStartIndexs;   ///< those of them that were never tried: the first try is free
    bool isAreadyUnlock = false;
    bool isComGuide = false;  ///< the player has been led here once
    SavedBoard board;
    bool isBoardWaiting = false;  ///< he has left it half played
};
DESCRIBE(EndgameLevelData, curSelectLevelIndex, alreadyComLevelIndexs, alreadyUnlockLevelIndexs,
         unlockButNotStartIndexs, isAreadyUnlock, isComGuide, board, isBoardWaiting)

class EndgameLevelManager : public RecordManager<EndgameLevelData> {
public:
    EndgameLevelManager() : RecordManager("EndgameLevelManager") {}
};

/// What the player can do with one of the last drops.
enum class DropState {
    Locked,
    Open,   ///< not tried yet, or left half played
    Again,  ///< begun before and not won
    Won,
};

/// The last drops: boards that are nearly sorted, with a way on that has to be found. They open one by one as the
/// player gets on, are chosen in any order, and are played without help.
class EndgameLevelControl : public SideMode {
public:
    EndgameLevelControl();
    static EndgameLevelControl& Instance();

    const LevelTable& Levels() const { return levels.Rows(); }
    DropState StateOf(int level) const;
    int CurSelectLevelIndex() const { return Data().curSelectLevelIndex; }
    void Select(int level);
    /// The one that was left half played, else the first one that is still to be won.
    void SelectNext();

    bool IsGuided() const { return IsAreadyUnlock() && !Data().isComGuide; }
    void EndGuide();

    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(CurSelectLevelIndex()); }
    int GetLevelReportIndex() const override;
    std::string Title() const override;
    std::string Subtitle() const override;
    std::string NoWayTip() const override;
    void OnStuck() override;

    /// Who has gone away for a while isn't led back there when the game starts.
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
    /// The player may have come far enough for more of them.
    void CheckAlreadyUnlockLv();
    bool IsHalfPlayed(int level) const;

    LateLevels levels{LevelConfigType::EndgameLevelConfig};
};

}  // namespace watersort
