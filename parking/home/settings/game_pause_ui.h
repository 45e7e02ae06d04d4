#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// The player has paused a level.
class GamePauseUI : public FullScreenPopUp {
    void OnCreate() override;

    LevelPause pause;
};

}  // namespace parking
