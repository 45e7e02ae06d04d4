#pragma once
#include "sdk/sdk.h"

#include <functional>

namespace sdk {

/// Measures play time and reports it in steps of 30 seconds. The rest of a step is reported when the timer pauses or
/// stops. A frame longer than a second doesn't count as play time.
class PlayTimer {
public:
    using StepHandler = std::function<void(int stepSeconds)>;
    explicit PlayTimer(StepHandler onStep) : onStep(std::move(onStep)) {}

    /// Resets the measured time to zero and starts the timer.
    void Start();
    void Update(double realSeconds);
    void Pause();
    void Continue() { isPaused = false; }
    void Stop();
    /// Reports the time since the last step and begins the next one.
    void ReportStep();

    bool IsStarted() const { return isStarted; }
    int TotalSeconds() const { return WholeSeconds(total); }

private:
    static int WholeSeconds(double seconds);

    StepHandler onStep;
    double total = 0, step = 0;
    bool isStarted = false, isPaused = false;
};

}  // namespace sdk
