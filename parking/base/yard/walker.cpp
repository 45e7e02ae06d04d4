/*
 * Moves a walker round a loop of points at constant speed, carrying what is left of a step past
 * each corner.
 */
#include "parking/base/yard/walker.h"

namespace parking {

Walker::Walker(std::vector<Vec2> way) : points(std::move(way)) {
    if (points.empty()) return;
    place = points.front();
    // Appends the way back without both ends: A, B, C, D becomes A, B, C, D, C, B.
    for (size_t i = points.size(); i-- > 2;) points.push_back(points[i - 1]);
}

void Walker::Step(float seconds) {
    if (isHalted || isAngry || points.size() < 2) return;
    float reach = speed * seconds;
    // The limit ends the loop if all points coincide, since no reach is used up then.
    for (size_t turns = 0; turns <= points.size(); ++turns) {
        const Vec2 rest = points[next] - place;
        const float distance = length(rest);
        if (distance > reach) {
            direction = rest / distance;
            place += direction * reach;
            return;
        }
        reach -= distance;
        place = points[next];
        next = (next + 1) % points.size();
    }
}

}  // namespace parking
