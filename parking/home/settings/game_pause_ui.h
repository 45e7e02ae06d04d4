#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// The player has paused a level.
class GamePauseUI : public FullScreenPopUp {
public:
    GamePauseUI() { WhileOpen<LevelPause>(); }

private:
    void OnCreate() override;
};

}  // namespace parking
