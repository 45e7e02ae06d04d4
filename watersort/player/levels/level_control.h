#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/base/tools/normal_time_helper.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/levels/level_model_type.h"
#include "watersort/player/progress/level_data.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace watersort {

/// Connects the board, the modes and the screens. Contains the current level, its remaining pours and the player's
/// progress.
///
///     LevelControl& levels = LevelControl::Instance();
///     levels.PlayLevel(12);                    // plays level 12 of the numbered path
///     levels.ExitModel(LevelExit::PlayOn);     // continues with the next level
class LevelControl : public ControlBase<LevelControl>, public IControl {
public:
    void OnInit() override;
    void OnDispose() override;

    // ---- the running mode

    LevelModelType CurLevelModelType = LevelModelType::None;
    /// Adds a game mode. Called before the game starts.
    void AddMode(Owned<LevelMode> mode);
    /// Returns a game mode, or nullptr for `None` and for modes that this build does not have.
    LevelMode* Mode(LevelModelType type) const;
    LevelMode* CurMode() const { return Mode(CurLevelModelType); }
    /// Returns the endless board, or nullptr if the levels of the current mode have an end.
    EndlessBoard* Endless() const { return CurMode() ? CurMode()->Endless() : nullptr; }

    /// Lets all modes check whether the player has reached the level that unlocks them.
    void CheckModelUnlocks();

    /// Plays a level of the numbered path that the player has already reached.
    void PlayLevel(int level);
    /// Continues the level in which the game was closed. Returns false if there is none.
    bool ContinueLevel();
    /// Leaves the current level. `levelUp`: by winning it, the player has reached a new level of the path.
    void ExitModel(LevelExit exit, bool levelUp = false);
    /// Opens the screen that the current mode shows after a won level.
    void ShowSettlement();

    // ---- the level

    /// The table row of the current level: a copy, which a mode may change.
    LevelConfig curLevelConfig;
    /// Sets `curLevelConfig` to the table row of the level that the current mode plays.
    void TakeLevelConfig();
    /// Returns the tubes at the start of the level. Returns nullopt and logs an error if they can't be read.
    std::optional<std::vector<Tube>> ReadLevelTubes() const;
    /// Returns the unfinished board of the level if there is one, otherwise a new one. Returns nullopt and logs an
    /// error if its tubes can't be read.
    std::optional<Board> LoadBoard();
    /// The current state of the board. The tubes on the screen follow it.
    Board board;
    bool IsLevelCom() const;
    /// Whether a demonstration is shown. It has a board of its own, and `board` must not change meanwhile.
    bool isDemoShown = false;
    /// Returns the number of tubes in each line, if there are `count` in total.
    std::vector<int> Cups(int count) const;
    /// Saves the board after a change, so that the level can be continued if the game is closed.
    void SaveCurLevelCups() const;
    int CurCupWaterNum() const { return curLevelConfig.cupWaterNum; }
    /// Returns the number of the level within its mode, as used in reports.
    int CurModelLevelIndex() const;
    /// Returns a unique number of the level, for lists that contain levels of all modes.
    int CurLevelKey() const;
    static bool IsLevelOf(LevelModelType mode, int levelKey);
    bool CurIsMaskLevel() const;
    bool levelLoadCom = false;  ///< the board of the level has been created

    /// Resets the state of the level before its board is created.
    void InitLevel();
    /// Resets the remaining pours and the number of completed tubes to those at the start of the level.
    void InitStepData();
    int curStep = 0;  ///< remaining pours; -1 after the player was offered more
    /// Changes the remaining pours: -1 for a pour, 1 if it was undone. If none are left, the player is offered more
    /// after a moment.
    void StepOperate(int delta);
    void GameRelive();
    /// Gives the player more pours after all allowed ones were used up.
    void Relive();
    void GameFail();
    /// Returns the text that shows the remaining pours, such as "Pours: 34".
    std::string GetStepTexShow() const;

    int CurLevelcomCupNum() const { return curLevelcomCupNum; }
    void SetCurLevelcomCupNum(int count);
    int step_NoItemNum = 0;  ///< pours without the help of hints, since the start of the level or the last ad for pours
    int curComEffectId = 0;  ///< id of the effect that completed tubes play in this level
    /// Returns the points of the won level for the ranks.
    int CurLvGetScore() const;
    int CurPassLvCoin() const { return curLevelConfig.passCoinNum; }
    int CurPassLvSavePortCoin() const { return curLevelConfig.savePortCoin; }

    // ---- progress

    /// Returns the saved progress of the player.
    LevelData& Data() const;
    int CurLevelIndex() const { return Data().curleveIndex; }
    int CurMaxLevelIndex() const { return Data().curMaxLevelIndex; }

    /// Adds a level to those that were won at the first try.
    void AddInOnceComLv(int level);
    bool ShouldShowOnceFlag() const;

    /// Counts a restart. After several restarts of a level the player may skip it.
    void RecodeCurRestartNum();
    bool CheckIsShowSkip() const;
    void SkipLevel();
    bool isSkipped = false;  ///< the level was skipped: the path continues, but the player wins nothing

    /// Returns a prop that can be offered for another attempt: the bottom tap or an extra tube.
    ItemType GetReplayProp() const;

private:
    /// Returns the number of extra tubes that the player has already added to this level.
    int ExtraTubes() const;

    std::map<LevelModelType, Owned<LevelMode>> modes;
    NormalTimeHelper reliveTimer{TimeType::SecTimeCount, 3};
    int curLevelcomCupNum = 0;
};

}  // namespace watersort
