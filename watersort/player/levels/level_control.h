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

/// The hub between the board, the modes and the screens: which level is played, what is left of its pours, and how far
/// the player has come.
///
///     LevelControl& levels = LevelControl::Instance();
///     levels.PlayLevel(12);                    // home: the numbered path, at that level
///     levels.ExitModel(LevelExit::PlayOn);     // settlement: straight on
class LevelControl : public ControlBase<LevelControl>, public IControl {
public:
    void OnInit() override;
    void OnDispose() override;

    // ---- the running mode

    LevelModelType CurLevelModelType = LevelModelType::None;
    /// Before the game starts.
    void AddMode(Owned<LevelMode> mode);
    /// None at home, and for modes that this build does not have.
    LevelMode* Mode(LevelModelType type) const;
    LevelMode* CurMode() const { return Mode(CurLevelModelType); }
    /// None where levels come to an end.
    EndlessBoard* Endless() const { return CurMode() ? CurMode()->Endless() : nullptr; }

    /// The path has grown by a level, which may open other modes.
    void CheckModelUnlocks();

    /// The numbered path at that level, which the player has reached before.
    void PlayLevel(int level);
    /// Goes on with the level in which the game was closed. False when there is none.
    bool ContinueLevel();
    /// `levelUp`: the player has risen by this level.
    void ExitModel(LevelExit exit, bool levelUp = false);
    /// The level is won: opens what its mode shows at the end.
    void ShowSettlement();

    // ---- the level

    /// Its row; a copy, which a mode may change.
    LevelConfig curLevelConfig;
    /// Takes the row that the running mode wants to play.
    void TakeLevelConfig();
    /// As they stand at its start. None, with a line, when they can't be read.
    std::optional<std::vector<Tube>> ReadLevelTubes() const;
    /// Its tubes, or those that were left half played. None, with a line, when they can't be read.
    std::optional<Board> LoadBoard();
    /// As it is played at the moment. The tubes on the screen follow it.
    Board board;
    bool IsLevelCom() const;
    /// A demonstration plays on a board of its own: meanwhile this one is left in peace.
    bool isDemoShown = false;
    /// Tubes in each line, when there are so many in all.
    std::vector<int> Cups(int count) const;
    /// The board has changed: keeps it for the case that the game ends here.
    void SaveCurLevelCups() const;
    int CurCupWaterNum() const { return curLevelConfig.cupWaterNum; }
    /// Its number within the running mode, as reports name it.
    int CurModelLevelIndex() const;
    /// The same for lists that remember levels of all modes.
    int CurLevelKey() const;
    static bool IsLevelOf(LevelModelType mode, int levelKey);
    bool CurIsMaskLevel() const;
    bool levelLoadCom = false;  ///< its tubes stand there

    /// The board is about to be built.
    void InitLevel();
    /// Counts from the start again.
    void InitStepData();
    int curStep = 0;  ///< pours that are left; -1 once the player was offered to go on
    /// A pour was made (-1) or taken back. Without any left the player is offered some, after a moment.
    void StepOperate(int delta);
    void GameRelive();
    /// The player has taken the offer.
    void Relive();
    void GameFail();
    /// "Pours: 34"
    std::string GetStepTexShow() const;

    int CurLevelcomCupNum() const { return curLevelcomCupNum; }
    void SetCurLevelcomCupNum(int count);
    int step_NoItemNum = 0;  ///< pours made without the help of hints
    int curComEffectId = 0;  ///< what its completed tubes play
    /// What it brings for the rank.
    int CurLvGetScore() const;
    int CurPassLvCoin() const { return curLevelConfig.passCoinNum; }
    int CurPassLvSavePortCoin() const { return curLevelConfig.savePortCoin; }

    // ---- progress

    /// As it is saved.
    LevelData& Data() const;
    int CurLevelIndex() const { return Data().curleveIndex; }
    int CurMaxLevelIndex() const { return Data().curMaxLevelIndex; }

    /// Levels won at the first try.
    void AddInOnceComLv(int level);
    bool ShouldShowOnceFlag() const;

    /// After some of them the player may skip the level.
    void RecodeCurRestartNum();
    bool CheckIsShowSkip() const;
    void SkipLevel();
    bool isSkipped = false;  ///< the level that ends: the path goes on, but nothing is won

    /// A prop for a second try: the tap, or a tube.
    ItemType GetReplayProp() const;

private:
    /// That the player has won for this level.
    int ExtraTubes() const;

    std::map<LevelModelType, Owned<LevelMode>> modes;
    NormalTimeHelper reliveTimer{TimeType::SecTimeCount, 3};
    int curLevelcomCupNum = 0;
};

}  // namespace watersort
