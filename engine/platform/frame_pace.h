#pragma once
#include "engine/core/hold.h"

namespace engine {

/// While an UnpacedFrames exists, frames follow each other almost without a pause, so that loading takes less time.
using UnpacedFrames = Hold<struct Frames_>;

/// Starts frames at an even pace, even if the screen refreshes more often or doesn't limit the rate.
class FramePace {
public:
    explicit FramePace(double perSecond);

    /// Waits until the next frame is due, or only for a moment while an UnpacedFrames exists. Returns the seconds since
    /// the last frame, at most 0.1.
    double WaitForNext();
    /// Call this after a longer pause, which must not count as a frame.
    void Restart();

private:
    double interval, last = 0;
};

}  // namespace engine
