#pragma once
#include "engine/scene/object.h"
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// A board on which completed tubes are replaced by new ones, so that a run can continue without end.
class EndlessBoard {
public:
    virtual ~EndlessBoard() = default;

    /// Returns the tubes that replace a completed one: one, sometimes two.
    virtual std::vector<Tube> NextTubes() = 0;
    /// Called when a step was undone. `tubes` are the new tubes that the step had brought; they are no longer on the
    /// board.
    virtual void TakeBack(const std::vector<Tube>& tubes) = 0;
    /// Number of completed tubes in this run.
    virtual int CompletedTubes() const = 0;
    /// Whether the run has ended. The board must not change until its result is shown.
    virtual bool IsOver() const = 0;

    /// Called when the board has appeared on a screen.
    virtual void OnShown(Object& screen) = 0;
    /// Called when the player presses the restart button, in place of a normal restart.
    virtual void OnRestartPressed() = 0;

    /// Whether the settings offer to abandon the current run and start a new one.
    virtual bool OffersNewRun() const { return false; }
    virtual void RestartRun() = 0;
};

}  // namespace watersort
