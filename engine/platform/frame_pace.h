#pragma once
#include "engine/core/hold.h"

namespace engine {

/// While one lives frames hardly wait for each other: for when nobody sees them.
using Hurry = Hold<struct Frames_>;

/// Lets frames begin at an even pace, also on screens that show more pictures or do not wait for any.
class FramePace {
public:
    explicit FramePace(double perSecond);

    /// Waits until the next frame is due, or in a Hurry only for a moment. Gives the seconds since the last one, at
    /// most 0.1.
    double WaitForNext();
    /// After a longer pause, which is no part of a frame.
    void Restart();

private:
    double interval, last = 0;
};

}  // namespace engine
