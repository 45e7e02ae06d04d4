#pragma once
#include "framework/controllers/control_base.h"
#include "parking/parking.h"

namespace parking {

/// Updates the village by the clock: it continues while yards are played, while the window is in the background, and
/// while the game is closed. Nothing is lost if the clock is set back.
class VillageTime : public IControl, public ControlBase<VillageTime> {
public:
    static int Now();

    /// Advances the village by the time that has passed since the last save.
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override { hasBegun = false; }

private:
    void PassUntil(int now);
    bool hasBegun = false;
};

}  // namespace parking
