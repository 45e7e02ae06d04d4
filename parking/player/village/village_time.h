#pragma once
#include "framework/controllers/control_base.h"
#include "parking/parking.h"

namespace parking {

/// Lets the village go on by the clock: while yards are played, without the window, and while the game is closed.
/// A clock that is set back costs nothing.
class VillageTime : public IControl, public ControlBase<VillageTime> {
public:
    static int Now();

    /// Makes up for the time since the last save.
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override { hasBegun = false; }

private:
    void PassUntil(int now);
    bool hasBegun = false;
};

}  // namespace parking
