#include "sdk/report/play_timer.h"

#include <utility>

namespace sdk {

namespace {
constexpr double stepLength = 30, longestFrame = 1;
}

void PlayTimer::Start() {
    total = step = 0;
    isStarted = true;
    isPaused = false;
}

void PlayTimer::Update(double realSeconds) {
    if (!isStarted || isPaused || realSeconds > longestFrame) return;
    total += realSeconds;
    step += realSeconds;
    if (step >= stepLength) TellStep();
}

void PlayTimer::Pause() {
    if (!isStarted) return;
    isPaused = true;
    TellStep();
}

void PlayTimer::Stop() {
    if (!isStarted) return;
    TellStep();
    isStarted = isPaused = false;
    total = 0;
}

void PlayTimer::TellStep() {
    if (const int seconds = int(std::exchange(step, 0)); seconds > 0) onStep(seconds);
}

}  // namespace sdk
