#pragma once
#include "engine/core/describe.h"
#include "engine/core/math.h"
#include "engine/scene/component.h"
#include "parking/parking.h"

#include <string_view>

namespace parking {

/// Names the movement between two points: "Tap" if it is no longer than `least`, or else "Left Swipe", "Up Swipe" and
/// so on.
std::string_view NameOfSwipe(Vec2 from, Vec2 to, float least);

/// Logs each tap and swipe, for testing a device. The cars don't use it.
class SwipeControl : public Component {
    void Started() override;
    void Step(float) override;

    Vec2 touchStart{0};
    float minSwipeDistance = 0;  ///< distance in pixels from which a touch is a swipe
};
DESCRIBE(SwipeControl)

}  // namespace parking
