#pragma once
#include "framework/modules/game_frame_entry.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/holds.h"
#include "parking/level/play/game_manager.h"
#include "parking/player/progress/level_data.h"

namespace parking {

/// A screen that lies over the yard keeps one: the level is paused, and the game's time with it. Both go on when
/// nothing pauses the yard any more.
class LevelPause {
public:
    LevelPause() {
        if (CanStopTime()) GameReports::GamePause(CurrentLevel());
    }
    LevelPause(const LevelPause&) = delete;

    static void OnYardPause(bool isOn) {
        if (isOn) return;
        if (CanStopTime()) return GameReports::GameContinue(CurrentLevel());
        GameFrameEntry::PauseGame(false, true);  // that level is over, or another one is on its way
    }

private:
    static bool CanStopTime() {
        const GameManager* manager = GameManager::Instance();
        return manager && manager->CarsLeft() > 0 && !manager->IsWon() && !manager->HasEnded();
    }
    const YardPause pause;
};

}  // namespace parking
