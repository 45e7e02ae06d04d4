#pragma once
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "framework/framework.h"

namespace framework {

/// Lets the children of its object burst out of its centre and then fly to a target in a curve, one after the other,
/// like coins to their counter. No game shows it at the moment.
class Swarm : public Component {
public:
    float spread = 120;                             ///< largest diameter of the burst, in local units
    float burst = .18f, flight = .42f, gap = .04f;  ///< seconds of the burst, each flight, and between two flights
    float endScale = .6f;                           ///< scale of the pieces at the target, to match the icon there
    bool onRealTime = false;

    /// Sends all pieces to a world position, and calls `arrived` once for each. Ends the previous flight.
    void FlyTo(Vec3 target, Delegate<void()> arrived);
    bool IsFlying() const { return flying.IsRunning(); }

private:
    Tween flying;
};
DESCRIBE(Swarm, spread, burst, flight, gap, endScale, onRealTime)

}  // namespace framework
