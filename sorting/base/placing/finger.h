#pragma once
#include "engine/scene/camera.h"
#include "sorting/base/placing/compartment.h"

namespace sorting {

/// What a finger touches in a compartment.
struct Touched {
    Cell column;       ///< the column under the finger; y is 0
    int thing = -1;    ///< id of the thing under the finger; -1: none
    Cell floorColumn;  ///< the column under the finger if there were no things; valid if isFloorSeen
    bool isFloorSeen = false;
};

/// Returns what a ray hits in a compartment, or nullopt if it misses. The ray is in the compartment's coordinates,
/// where a cell has the size 1. If it passes slightly outside, it hits the nearest column.
std::optional<Touched> Touch(const Compartment& compartment, const Ray& ray);

}  // namespace sorting
