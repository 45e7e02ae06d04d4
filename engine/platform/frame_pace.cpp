#include "engine/platform/frame_pace.h"

#include "engine/core/clock.h"

#include <algorithm>
#include <chrono>
#include <thread>

namespace engine {

namespace {
constexpr double mostSeconds = .1;
/// A frame may begin this much early: the screen itself keeps the pace then, and waiting would miss its next picture.
constexpr double tolerance = .001;
constexpr double hurriedInterval = .002;  ///< leaves the processor to whoever is waited for
}  // namespace

FramePace::FramePace(double perSecond) : interval(1 / perSecond) { Restart(); }

void FramePace::Restart() { last = Clock::SteadyTime() - interval; }

double FramePace::WaitForNext() {
    const double early = last + (Hurry::IsOn() ? hurriedInterval : interval) - Clock::SteadyTime();
    if (early > tolerance) std::this_thread::sleep_for(std::chrono::duration<double>(early));
    const double now = Clock::SteadyTime();
    const double passed = now - last;
    last = now;
    return std::clamp(passed, 0., mostSeconds);
}

}  // namespace engine
