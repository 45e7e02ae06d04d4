#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// The pause menu of a level. The level is paused while it is open.
class GamePauseUI : public FullScreenPopUp {
public:
    GamePauseUI() { WhileOpen<LevelPause>(); }

private:
    void OnCreate() override;
};

}  // namespace parking
