#include "engine/platform/frame_pace.h"

#include "engine/core/clock.h"

#include <algorithm>
#include <chrono>
#include <thread>

namespace engine {

namespace {
constexpr double mostSeconds = .1;
/// Seconds by which a frame may begin early: the screen then sets the pace, and waiting would miss its next refresh.
constexpr double tolerance = .001;
constexpr double unpacedInterval = .002;  ///< leaves processor time to the threads that the game is waiting for
}  // namespace

FramePace::FramePace(double perSecond) : interval(1 / perSecond) { Restart(); }

void FramePace::Restart() { last = Clock::SteadyTime() - interval; }

double FramePace::WaitForNext() {
    const double early = last + (UnpacedFrames::IsOn() ? unpacedInterval : interval) - Clock::SteadyTime();
    if (early > tolerance) std::this_thread::sleep_for(std::chrono::duration<double>(early));
    const double now = Clock::SteadyTime();
    const double passed = now - last;
    last = now;
    return std::clamp(passed, 0., mostSeconds);
}

}  // namespace engine
