#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/watersort.h"

namespace watersort {

/// Plays by chance or follows the hints, for testers who want to see what levels do for a long time. It never runs in a
/// release build.
class AutoPlay : public ControlBase<AutoPlay>, public IControl {
public:
    /// One tap, or a new start when the level takes too long.
    void Updata(float seconds, float realSeconds) override;

private:
    double startTime = -1, lookTime = 0;
};

}  // namespace watersort
