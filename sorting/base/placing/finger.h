#pragma once
#include "engine/scene/camera.h"
#include "sorting/base/placing/compartment.h"

namespace sorting {

/// The part of a compartment that is under a finger.
struct Touched {
    Cell column;       ///< under the finger
    int thing = -1;    ///< id of the thing there; -1: none
    Cell floorColumn;  ///< where the ray would hit the floor if there were no things
    bool isFloorSeen = false;
};

/// Finds what a ray hits. The ray is given in cells of the compartment. Slightly outside, it hits the nearest edge.
std::optional<Touched> Touch(const Compartment& compartment, const Ray& ray);

}  // namespace sorting
