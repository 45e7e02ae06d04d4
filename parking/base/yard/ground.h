#pragma once
#include "engine/core/math.h"
#include "engine/motion/path.h"
#include "parking/parking.h"

namespace parking {

/// The ground around a yard, seen from above: x to the right, y away from the player, one unit a cell. A road three
/// wide runs around the yard and out at the far left, always the same way round.
struct Ground {
    int width = 0, height = 0;  ///< of the yard

    static constexpr float road = 3;
    static constexpr float lane = road / 2;  ///< from the yard to the middle of the road

    /// A point of the yard, in cells from its upper left corner.
    Vec2 Of(Vec2 inYard) const { return {road + inYard.x, road + float(height) - inYard.y}; }
    /// From a place in the yard straight out that way, onto the road and along it to its end.
    Path WayOut(Vec2 from, Vec2 direction) const;

    // Along the last stretch of the road.
    float Gate() const { return float(height) + 6.5f; }
    float ExitLine() const { return Gate() + 2; }
    float End() const { return float(height) + 33; }
};

/// For paths and models, which have a height too.
inline Vec3 OnGround(Vec2 place, float height = 0) { return {place.x, height, place.y}; }

}  // namespace parking
