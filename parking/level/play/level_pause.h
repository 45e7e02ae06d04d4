#pragma once
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/holds.h"
#include "parking/level/play/game_manager.h"
#include "parking/player/progress/level_data.h"

#include <optional>

namespace parking {

/// A screen that lies over the yard keeps one: the level is paused, and the game's time with it. Play goes on when the
/// last of them has gone.
class LevelPause {
public:
    LevelPause() {
        if (CanStopTime()) GameReports::GamePause(CurrentLevel());
    }
    LevelPause(const LevelPause&) = delete;
    ~LevelPause() {
        pause.reset();
        if (!YardPause::IsOn() && CanStopTime()) GameReports::GameContinue(CurrentLevel());
    }

private:
    static bool CanStopTime() {
        const GameManager* manager = GameManager::Instance();
        return manager && manager->CarsLeft() > 0 && !manager->IsWon() && !manager->HasEnded();
    }
    std::optional<YardPause> pause = YardPause();
};

}  // namespace parking
