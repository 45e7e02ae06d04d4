/*
 * Builds the path of a departing car: WayOut lists the corners up to the end of the road, and
 * Round turns the inner ones into sampled bends.
 */
#include "parking/base/yard/ground.h"

#include <algorithm>
#include <vector>

namespace parking {

namespace {

/// Replaces the corners by bends of this radius, or of a smaller one where there is less room.
std::vector<Vec3> Round(const std::vector<Vec2>& corners, float radius) {
    constexpr int steps = 8;
    std::vector<Vec3> points{OnGround(corners.front())};
    for (size_t i = 1; i + 1 < corners.size(); ++i) {
        const Vec2 before = corners[i - 1] - corners[i], after = corners[i + 1] - corners[i];
        // Half of the shorter side, so that the bends at both ends of a side can't overlap.
        const float room = std::min(length(before), length(after)) / 2;
        // Corners that nearly coincide are dropped, since a vector close to zero has no usable
        // direction.
        if (room < .01f) continue;
        const float size = std::min(radius, room);
        const Vec2 in = normalize(before) * size, out = normalize(after) * size;
        for (int step = 0; step <= steps; ++step) {
            const float angle = glm::radians(90.f * float(step) / steps);
            // Runs from corner + in at step 0 to corner + out at step 8, along a quarter circle if
            // the sides are perpendicular.
            points.push_back(OnGround(corners[i] + in * (1 - std::sin(angle)) + out * (1 - std::cos(angle))));
        }
    }
    points.push_back(OnGround(corners.back()));
    return points;
}

}  // namespace

Path Ground::WayOut(Vec2 from, Vec2 direction) const {
    // For a yard of 6 by 8 cells, `right` is 3 + 6 + 1.5 = 10.5 and `far` is 12.5.
    const float right = road + float(width) + lane, far = road + float(height) + lane;
    const Vec2 farRight{right, far}, nearRight{right, lane}, nearLeft{lane, lane}, end{lane, End()};
    // Expects a direction along one axis. The later a side comes on the clockwise road, the fewer
    // corners remain; whatever isn't far, right or near counts as left.
    std::vector<Vec2> corners{from};
    if (direction.y > 0)
        corners.insert(corners.end(), {{from.x, far}, farRight, nearRight, nearLeft, end});
    else if (direction.x > 0)
        corners.insert(corners.end(), {{right, from.y}, nearRight, nearLeft, end});
    else if (direction.y < 0)
        corners.insert(corners.end(), {{from.x, lane}, nearLeft, end});
    else
        corners.insert(corners.end(), {{lane, from.y}, end});
    return Path(Round(corners, lane), Bend::Straight);
}

}  // namespace parking
