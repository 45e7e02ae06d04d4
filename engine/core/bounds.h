/*
 * Grows a box around points and other boxes.
 */
#pragma once
#include "engine/core/math.h"

namespace engine {

/// An axis-aligned bounding box.
struct Bounds {
    // Starts inverted, so the first point added becomes both corners.
    Vec3 min{1e9f}, max{-1e9f};

    bool IsEmpty() const { return min.x > max.x; }
    void Add(Vec3 point) {
        min = glm::min(min, point);
        max = glm::max(max, point);
    }
    void Add(const Bounds& other) {
        min = glm::min(min, other.min);
        max = glm::max(max, other.max);
    }
    // Bits 0 to 2 choose max for x, y, z: 5 gives max.x, min.y, max.z.
    Vec3 Corner(int number) const {
        return {number & 1 ? max.x : min.x, number & 2 ? max.y : min.y, number & 4 ? max.z : min.z};
    }
};

}  // namespace engine
