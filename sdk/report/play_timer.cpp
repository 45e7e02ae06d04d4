#include "sdk/report/play_timer.h"

#include <utility>

namespace sdk {

namespace {
constexpr int stepLength = 30;  ///< seconds
constexpr double longestFrame = 1;
}  // namespace

/// Rounds down with a small tolerance, because many short frames add up to slightly too little.
int PlayTimer::WholeSeconds(double seconds) { return int(seconds + .001); }

void PlayTimer::Start() {
    total = step = 0;
    isStarted = true;
    isPaused = false;
}

void PlayTimer::Update(double realSeconds) {
    if (!isStarted || isPaused || realSeconds > longestFrame) return;
    total += realSeconds;
    step += realSeconds;
    if (WholeSeconds(step) >= stepLength) ReportStep();
}

void PlayTimer::Pause() {
    if (!isStarted) return;
    isPaused = true;
    ReportStep();
}

void PlayTimer::Stop() {
    if (!isStarted) return;
    ReportStep();
    isStarted = isPaused = false;
    total = 0;
}

void PlayTimer::ReportStep() {
    if (const int seconds = WholeSeconds(std::exchange(step, 0)); seconds > 0) onStep(seconds);
}

}  // namespace sdk
