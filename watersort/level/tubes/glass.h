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

    /// Position of the water surface in a tube that leans. Distances are measured from the origin, along Up() and
    /// Right().
    struct Surface {
        float height = 0;           ///< vertical distance from the origin
        float left = 0, right = 0;  ///< horizontal positions where it meets the glass
    };
    /// Returns the surface of water with this area in a tube that leans clockwise by `lean` degrees.
    static Surface SurfaceOf(float area, float lean);

    /// Returns how many degrees a tube must lean until water of this area reaches its lip.
    static float LeanToPour(float area);

    /// Returns the direction that is up on the screen, in the coordinates of a tube that leans clockwise by `lean`
    /// degrees.
    static Vec2 Up(float lean);
    /// Returns the direction that is right on the screen, in the coordinates of a tube that leans clockwise by `lean`
    /// degrees.
    static Vec2 Right(float lean);
};

}  // namespace watersort
