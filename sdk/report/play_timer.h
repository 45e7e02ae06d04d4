#pragma once
#include "sdk/sdk.h"

#include <functional>

namespace sdk {

/// Measures played time and tells it in steps of 30 seconds; what is left of a step is told when it pauses or stops. A
/// frame of more than a second was no playing and doesn't count.
class PlayTimer {
public:
    using StepHandler = std::function<void(int stepSeconds)>;
    explicit PlayTimer(StepHandler onStep) : onStep(std::move(onStep)) {}

    /// From zero.
    void Start();
    void Update(double realSeconds);
    void Pause();
    void Continue() { isPaused = false; }
    void Stop();
    /// What there is of the present one, and begins the next.
    void TellStep();

    bool IsStarted() const { return isStarted; }
    int TotalSeconds() const { return WholeSeconds(total); }

private:
    static int WholeSeconds(double seconds);

    StepHandler onStep;
    double total = 0, step = 0;
    bool isStarted = false, isPaused = false;
};

}  // namespace sdk
