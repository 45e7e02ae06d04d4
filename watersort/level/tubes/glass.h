#pragma once
#include "engine/core/math.h"
#include "watersort/watersort.h"

namespace watersort {

/// The inside of a tube, which is the same for all skins. Positions are in units of the tube's image, relative to the
/// lower left corner of the water. Amounts of water are areas in the same units.
struct Glass {
    static constexpr float width = 124, radius = width / 2;
    static constexpr float mouth = 588;  ///< height of the lips
    static constexpr float full = 502;   ///< height of the water in a full tube
    static constexpr Vec2 size{width, mouth};

    /// The area of the water in a full tube.
    static float Capacity();

    /// The water surface in a tube that leans clockwise by `lean` degrees.
    struct Surface {
        float height = 0;           ///< vertical distance from the origin
        float left = 0, right = 0;  ///< horizontal positions where it meets the glass
    };
    static Surface SurfaceOf(float area, float lean);

    /// Returns the angle at which the water reaches the lip. Emptier tubes have to lean further.
    static float LeanToPour(float area);

    /// The directions up and right on the screen, in the coordinates of a tube that leans.
    static Vec2 Up(float lean);
    static Vec2 Right(float lean);
};

}  // namespace watersort
