#pragma once
#include "engine/core/math.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

/// Somebody who goes to and fro through the yard. He stops before a car; one that runs into him makes him angry, and he
/// stays where he is.
struct Walker {
    explicit Walker(std::vector<Vec2> way);

    static constexpr float speed = 1.6f;
    static constexpr float look = .5f;  ///< so far ahead he sees

    std::vector<Vec2> points;  ///< on the ground, there and back again
    size_t next = 0;
    Vec2 place{0}, direction{0, 1};
    bool isHalted = false, isAngry = false;

    void Step(float seconds);
};

}  // namespace parking
