#pragma once
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "framework/framework.h"

namespace framework {

/// Lets the children of its object burst out of its centre and then fly to a target in a curve, one after the other,
/// like coins to their counter.
class Swarm : public Component {
public:
    float spread = 120;                             ///< width of the burst
    float burst = .18f, flight = .42f, gap = .04f;  ///< seconds
    float endScale = .6f;                           ///< at the target, to match the size of its icon
    bool onRealTime = false;

    /// Flies to a place in the world, and calls `arrived` for each piece. Ends the previous flight.
    void FlyTo(Vec3 target, Delegate<void()> arrived);
    bool IsFlying() const { return flying.IsRunning(); }

private:
    Tween flying;
};
DESCRIBE(Swarm, spread, burst, flight, gap, endScale, onRealTime)

}  // namespace framework
