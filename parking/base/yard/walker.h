#pragma once
#include "engine/core/math.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

/// A person who walks back and forth through the yard and stops in front of cars. When hit by a car, a walker becomes
/// angry and stays there.
struct Walker {
    explicit Walker(std::vector<Vec2> way);

    static constexpr float speed = 1.6f;
    static constexpr float look = .5f;  ///< distance at which a walker notices cars, in cells

    std::vector<Vec2> points;  ///< corners of the route on the ground, there and back
    size_t next = 0;
    Vec2 place{0}, direction{0, 1};
    bool isHalted = false, isAngry = false;

    void Step(float seconds);
};

}  // namespace parking
