#pragma once
#include "engine/scene/object.h"
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// A board on which completed tubes make room for new ones. One run of it goes on until the player has enough.
class EndlessBoard {
public:
    virtual ~EndlessBoard() = default;

    /// What comes in place of a completed tube: another one, sometimes two.
    virtual std::vector<Tube> NextTubes() = 0;
    /// A step was taken back, and these have left the board again.
    virtual void TakeBack(const std::vector<Tube>& tubes) = 0;
    /// In this run.
    virtual int CompletedTubes() const = 0;
    /// The run has ended: nothing changes any more until the player sees what it has brought.
    virtual bool IsOver() const = 0;

    /// The board has come in on that screen.
    virtual void OnShown(Object& screen) = 0;
    /// It doesn't simply start anew.
    virtual void OnRestartPressed() = 0;

    /// In the settings the player can throw the present run away.
    virtual bool OffersNewRun() const { return false; }
    virtual void RestartRun() = 0;
};

}  // namespace watersort
