#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// The player has paused a level.
class GamePauseUI : public FullScreenPopUp {
    void OnCreate() override;
    void CloseBefore() override;

    LevelPause pause;
    int newsEffect = 0;
};

}  // namespace parking
