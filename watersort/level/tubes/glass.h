#pragma once
#include "engine/core/math.h"
#include "watersort/watersort.h"

namespace watersort {

/// The inside of a tube, the same for all skins. Its units are those of the drawing, counted from the lower left of the
/// water; water is measured by the area that it takes there.
struct Glass {
    static constexpr float width = 124, radius = width / 2;
    static constexpr float mouth = 588;  ///< up to the lips
    static constexpr float full = 502;   ///< where a full tube stands
    static constexpr Vec2 size{width, mouth};

    /// Of a full tube.
    static float Capacity();

    /// The level line of some water, in a tube that leans by so many degrees, clockwise.
    struct Surface {
        float height = 0;           ///< upwards, seen from the origin
        float left = 0, right = 0;  ///< where it meets the glass, sideways
    };
    static Surface SurfaceOf(float area, float lean);

    /// How far a tube leans when so much water stands right at its lip: the emptier, the further.
    static float LeanToPour(float area);

    /// What is up and what is to the right in a tube that leans.
    static Vec2 Up(float lean);
    static Vec2 Right(float lean);
};

}  // namespace watersort
