#include "engine/ui/hit_area.h"

namespace engine {

bool PolygonArea::IsHit(Vec2 point) const {
    // A point is inside if a line from it to the right crosses the outline an odd number of times.
    bool isInside = false;
    for (size_t i = 0, count = corners.size() / 2; i < count; ++i) {
        const size_t next = (i + 1) % count;
        const Vec2 a(corners[2 * i], corners[2 * i + 1]), b(corners[2 * next], corners[2 * next + 1]);
        if ((a.y > point.y) == (b.y > point.y)) continue;
        if (point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y)) isInside = !isInside;
    }
    return isInside;
}

}  // namespace engine
