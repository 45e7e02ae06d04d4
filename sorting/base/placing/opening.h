#pragma once
#include "engine/core/math.h"
#include "sorting/base/placing/things.h"

namespace sorting {

/// How a compartment comes towards the player, and from where he looks into it.
struct Opening {
    Vec3 move{0};
    float tip = 0;
    Vec3 eye{0};         ///< from its place, beside the half of its width
    float byHeight = 0;  ///< the eye also rises with this share of the height
    float tilt = 0;      ///< so far he looks down
};
const Opening& OpeningOf(GridType type);

}  // namespace sorting
