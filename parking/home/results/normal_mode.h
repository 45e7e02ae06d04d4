#pragma once
#include "engine/core/task.h"
#include "parking/home/results/game_complete_ui.h"
#include "parking/level/play/level_mode.h"

namespace parking {

/// The numbered levels: a win pays, and the next one waits.
class NormalMode : public LevelMode {
public:
    void OnWon() override;
    void OnCleared() override;
    void OnHitWalker() override;
    void StartAnew() override;
    GameReports::Mode Kind() const override { return GameReports::Mode::Level; }

    /// A numbered level stands there: over it lies its own screen.
    void ShowHud();

private:
    static Task<> ShowResult(GameCompleteUI::Result won);
    static Task<> ShowFailure();
    GameCompleteUI::Result won;
    TaskScope tasks;
};

/// Ear and hand hear that it is won.
Task<> CelebrateWin();

}  // namespace parking
