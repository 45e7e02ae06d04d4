#pragma once
#include "engine/scene/camera.h"
#include "sorting/base/placing/compartment.h"

namespace sorting {

/// What a finger meets in a compartment.
struct Touched {
    Cell column;       ///< the one below the finger
    int thing = -1;    ///< that lies there; -1: the bare floor
    Cell floorColumn;  ///< where the floor would be met behind everything
    bool isFloorSeen = false;
};

/// The ray is given in the compartment's own cells. A finger that is a little beside the compartment means its edge.
std::optional<Touched> Touch(const Compartment& compartment, const Ray& ray);

}  // namespace sorting
