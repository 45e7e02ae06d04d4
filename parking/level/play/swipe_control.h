#pragma once
#include "engine/core/describe.h"
#include "engine/core/math.h"
#include "engine/scene/component.h"
#include "parking/parking.h"

#include <string_view>

namespace parking {

/// What a finger did between two points: "Tap", "Left Swipe" ... Whatever goes no further than `least` is a tap.
std::string_view NameOfSwipe(Vec2 from, Vec2 to, float least);

/// Tells the log what each finger did, for trying out a device. Cars don't need it.
class SwipeControl : public Component {
    void Started() override;
    void Step(float) override;

    Vec2 touchStart{0};
    float minSwipeDistance = 0;  ///< pixels
};
DESCRIBE(SwipeControl)

}  // namespace parking
