#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/watersort.h"

namespace watersort {

/// Plays levels automatically for long tests, by random taps or by following the hints. It never runs in a release
/// build.
class AutoPlay : public ControlBase<AutoPlay>, public IControl {
public:
    /// Called in each frame. During a test, makes one tap or uses a hint, and restarts a level that takes too long.
    void Updata(float seconds, float realSeconds) override;

private:
    double startTime = -1, lookTime = 0;
};

}  // namespace watersort
