#pragma once
#include "engine/core/ref.h"
#include "parking/base/reports/game_reports.h"

namespace parking {

/// The mode in which a yard is played, such as the challenges. It reacts to what happens there and decides how a level
/// ends.
class LevelMode : public Tracked {
public:
    virtual void OnSwipe() {}
    /// Called in each frame while the yard isn't paused.
    virtual void OnStep(float seconds) {}
    /// Called when the yard is empty. Pays and saves the reward, whatever the player does next.
    virtual void OnWon() = 0;
    /// Called after OnWon, when the last car has driven away. Shows the result.
    virtual void OnCleared() = 0;
    /// Called when a car has hit a walker, which ends the level.
    virtual void OnHitWalker() = 0;
    /// Restarts the level from its beginning.
    virtual void StartAnew() = 0;
    /// Returns the mode as it is reported to the statistics.
    virtual GameReports::Mode Kind() const = 0;
};

}  // namespace parking
