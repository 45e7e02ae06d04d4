#pragma once
#include "engine/core/ref.h"
#include "parking/base/reports/game_reports.h"

namespace parking {

/// What a yard is played for. It hears what happens there, and says how it ends.
class LevelMode : public Tracked {
public:
    virtual void OnSwipe() {}
    /// While the yard isn't paused.
    virtual void OnStep(float seconds) {}
    /// The yard is empty. What was won is paid and saved, whatever the player does next.
    virtual void OnWon() = 0;
    /// The last car has left as well, and the player sees what he has won.
    virtual void OnCleared() = 0;
    /// A car has run into a walker.
    virtual void OnHitWalker() = 0;
    /// Once more from its beginning.
    virtual void StartAnew() = 0;
    /// Under which the statistics know it.
    virtual GameReports::Mode Kind() const = 0;
};

}  // namespace parking
