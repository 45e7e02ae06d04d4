#pragma once
#include "framework/pause/pause_hold.h"
#include "parking/level/play/game_manager.h"

#include <optional>

namespace parking {

/// Pauses the yard while this object exists, and also the whole game if a level is being played.
class LevelPause {
public:
    LevelPause() {
        const GameManager* level = GameManager::Instance();
        if (level && level->object.IsActive() && level->CarsLeft() > 0 && !level->IsWon() && !level->HasEnded())
            game.emplace();
    }

private:
    const YardPause yard;
    std::optional<PauseHold> game;
};

}  // namespace parking
