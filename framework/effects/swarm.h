#pragma once
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "framework/framework.h"

namespace framework {

/// Lets the children of its object burst out of its middle and then curve to a place, one after the other: coins on
/// their way to their counter.
class Swarm : public Component {
public:
    float spread = 120;                             ///< width of the burst
    float burst = .18f, flight = .42f, gap = .04f;  ///< seconds
    float endScale = .6f;                           ///< at the target, where the pieces are as small as its picture
    bool onRealTime = false;

    /// To a place in the world; told of each piece that arrives there. A new flight ends the one before.
    void FlyTo(Vec3 target, Delegate<void()> arrived);
    bool IsFlying() const { return flying.IsRunning(); }

private:
    Tween flying;
};
DESCRIBE(Swarm, spread, burst, flight, gap, endScale, onRealTime)

}  // namespace framework
