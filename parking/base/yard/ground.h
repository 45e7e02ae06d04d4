#pragma once
#include "engine/core/math.h"
#include "engine/motion/path.h"
#include "parking/parking.h"

namespace parking {

/// The ground around a yard, seen from above: x points to the right, y away from the player, and one unit is one cell.
/// A road, three cells wide, leads clockwise around the yard and leaves it at the far left.
struct Ground {
    int width = 0, height = 0;  ///< size of the yard, in cells

    static constexpr float road = 3;
    static constexpr float lane = road / 2;  ///< distance from the yard to the middle of the road

    /// Converts a point in the yard, in cells from its upper left corner, to ground coordinates.
    Vec2 Of(Vec2 inYard) const { return {road + inYard.x, road + float(height) - inYard.y}; }
    /// Returns the path of a car that leaves the yard: straight on in this direction, then along the road to its end.
    Path WayOut(Vec2 from, Vec2 direction) const;

    // The y of the gate, the exit line and the end, all on the last stretch of the road.
    float Gate() const { return float(height) + 6.5f; }
    float ExitLine() const { return Gate() + 2; }
    float End() const { return float(height) + 33; }
};

/// Converts ground coordinates to a 3D position at this height.
inline Vec3 OnGround(Vec2 place, float height = 0) { return {place.x, height, place.y}; }

}  // namespace parking
