#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/watersort.h"

namespace watersort {

/// Plays randomly or follows the hints, for long tests. It never runs in a release build.
class AutoPlay : public ControlBase<AutoPlay>, public IControl {
public:
    /// Makes one tap, or restarts the level if it takes too long.
    void Updata(float seconds, float realSeconds) override;

private:
    double startTime = -1, lookTime = 0;
};

}  // namespace watersort
