#pragma once
#include "engine/core/math.h"
#include "sorting/base/placing/things.h"

namespace sorting {

/// How a compartment opens, and where the camera stands to look into it.
struct Opening {
    Vec3 move{0};
    float tip = 0;
    Vec3 eye{0};         ///< camera position relative to the middle of the compartment's lower front edge
    float byHeight = 0;  ///< share of the compartment's height by which the camera stands higher
    float tilt = 0;      ///< degrees by which the camera looks down
};
const Opening& OpeningOf(GridType type);

}  // namespace sorting
