#include "parking/level/play/swipe_rule.h"

#include <cmath>

namespace parking {

std::optional<int> WayOfSwipe(Vec2 movement, Vec2 axis, float start) {
    constexpr float leastShare = .5f;  // up to 60 degrees beside the car's own way
    const float length = glm::length(axis);
    if (length < .00001f) return std::nullopt;
    const float along = dot(movement, axis) / length;
    if (std::abs(along) <= start || std::abs(along) < leastShare * glm::length(movement)) return std::nullopt;
    return along > 0 ? 1 : -1;
}

}  // namespace parking
