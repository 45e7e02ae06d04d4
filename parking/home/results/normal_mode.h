#pragma once
#include "engine/core/task.h"
#include "parking/home/results/game_complete_ui.h"
#include "parking/level/play/level_mode.h"

namespace parking {

/// The mode of the numbered levels: a win pays a reward and leads to the next level.
class NormalMode : public LevelMode {
public:
    void OnWon() override;
    void OnCleared() override;
    void OnHitWalker() override;
    void StartAnew() override;
    GameReports::Mode Kind() const override { return GameReports::Mode::Level; }

    /// Opens the screen with the level's number and buttons. In the first five levels a hand also shows possible moves.
    void ShowHud();

private:
    static Task<> ShowResult(GameCompleteUI::Result won);
    static Task<> ShowFailure();
    GameCompleteUI::Result won;
    TaskScope tasks;
};

/// Plays the sound and the vibrations of a win.
Task<> CelebrateWin();

}  // namespace parking
