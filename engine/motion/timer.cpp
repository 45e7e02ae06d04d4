/*
 * Calls handlers once the steady clock reaches their time. Start enters a timer in the shared
 * list, and Timers::Step calls those that are due and then drops the stopped and destroyed ones.
 */
#include "engine/motion/timer.h"

#include "engine/core/clock.h"

#include <algorithm>
#include <cmath>

namespace engine {

double Timer::SecondsLeft() const { return IsRunning() ? std::max(next - Clock::SteadyTime(), 0.) : 0; }

void Timer::Start(double seconds, Delegate<void()> newHandler, bool isRepeated) {
    handler = std::move(newHandler);
    interval = std::max(seconds, 0.);
    next = Clock::SteadyTime() + interval;
    repeats = isRepeated;
    isRunning = true;
    if (!std::exchange(isListed, true)) Timers::Instance().timers.push_back(this);
}

void Timer::Step(double now) {
    constexpr double tolerance = 1e-6;  // frames of 1/60 s add up to a little less than a second
    if (!IsRunning() || now < next - tolerance) return;
    // Set before the call, so that a Stop or Start in the handler has the last word.
    isRunning = repeats;
    // Skips missed times: with an interval of 1, next at 5 and now at 7.5, next becomes 5 + 1 * (1
    // + 2) = 8.
    if (repeats && interval > 0) next += interval * (1 + std::floor((now - next + tolerance) / interval));
    const auto call = handler;  // it may start the timer anew, or destroy it
    call();
}

void Timers::Step() {
    const double now = Clock::SteadyTime();
    // Handlers may add timers, which wait for the next step.
    for (size_t i = 0, count = timers.size(); i < count; ++i)
        if (Timer* timer = timers[i].Get()) timer->Step(now);
    std::erase_if(timers, [](const Ref<Timer>& each) {
        if (each && each->IsRunning()) return false;
        if (each) each->isListed = false;
        return true;
    });
}

}  // namespace engine
