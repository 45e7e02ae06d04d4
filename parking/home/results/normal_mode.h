#pragma once
#include "engine/core/task.h"
#include "parking/level/play/level_mode.h"

namespace parking {

/// The numbered levels: a win pays, and the next one waits.
class NormalMode : public LevelMode {
public:
    void OnCleared() override;
    void OnHitWalker() override;
    void StartAnew() override;

    /// A numbered level stands there: over it lies its own screen.
    void ShowHud();

private:
    static Task<> ShowResult(int level, int reward, int earned);
    static Task<> ShowFailure();
    TaskScope tasks;
};

/// Ear and hand hear that it is won.
Task<> CelebrateWin();

}  // namespace parking
