/*
 * Calculates with pixel rectangles whose right and top edges are exclusive: joins, cuts and scales
 * them, finds the part of an image that a box covers, and merges areas in a list. Where rounding
 * is needed it goes outwards, so that no affected pixel is missed.
 */
#include "engine/render/area.h"

#include <algorithm>
#include <cmath>

namespace engine {

// Empty areas aren't skipped: their edges count too.
Area Area::With(const Area& other) const {
    return {std::min(left, other.left), std::min(bottom, other.bottom), std::max(right, other.right),
            std::max(top, other.top)};
}

// Without an overlap the edges cross or touch, which IsEmpty recognises.
Area Area::CutTo(const Area& other) const {
    return {std::max(left, other.left), std::max(bottom, other.bottom), std::min(right, other.right),
            std::min(top, other.top)};
}

Area Area::Stretched(const Area& from, const Area& to) const {
    // With smooth scaling, a pixel affects everything up to the centres of its neighbours.
    const auto low = [](int edge, int size, int newSize) { return (edge - 1) * newSize / size; };
    // Rounds up, while `low` rounds down. Scaling from 100 to 50 pixels turns 10 to 20 into 4 to
    // 11.
    const auto high = [](int edge, int size, int newSize) { return ((edge + 1) * newSize + size - 1) / size; };
    return Area{low(left, from.right, to.right), low(bottom, from.top, to.top), high(right, from.right, to.right),
                high(top, from.top, to.top)}
        .CutTo(to);
}

Area PlaceOf(const Bounds& box, const Mat4& view, const Area& whole) {
    constexpr float air = 2;
    const Vec2 size(whole.right, whole.top);
    Vec2 low(1e9f), high(-1e9f);
    // Without perspective, the centre and the summed reach of the three axes give the exact
    // extent, with no need for eight corners. Nothing is divided by w here.
    if (IsParallel(view)) {
        const Vec3 half = (box.max - box.min) * .5f;
        const Vec2 middle(view * Vec4(box.min + half, 1));
        const Vec2 reach =
            glm::abs(Vec2(view[0])) * half.x + glm::abs(Vec2(view[1])) * half.y + glm::abs(Vec2(view[2])) * half.z;
        low = ((middle - reach) * .5f + .5f) * size;
        high = ((middle + reach) * .5f + .5f) * size;
    } else {
        for (int i = 0; i < 8; ++i) {
            const Vec4 point = view * Vec4(box.Corner(i), 1);
            if (point.w < 1e-3f) return whole;  // beside or behind the camera
            const Vec2 pixel = (Vec2(point) / point.w * .5f + .5f) * size;
            low = glm::min(low, pixel);
            high = glm::max(high, pixel);
        }
    }
    // A box outside the image collapses onto its edge, which makes the area empty.
    low = glm::clamp(low - air, Vec2(0), size);
    high = glm::clamp(high + air, Vec2(0), size);
    return {int(low.x), int(low.y), int(std::ceil(high.x)), int(std::ceil(high.y))};
}

void AddArea(std::vector<Area>& areas, Area area, int extra) {
    if (area.IsEmpty()) return;
    for (size_t i = 0; i < areas.size();) {
        const Area both = area.With(areas[i]);
        if (both.Size() > area.Size() + areas[i].Size() + extra) {
            ++i;
            continue;
        }
        area = both;
        areas.erase(areas.begin() + ptrdiff_t(i));
        // The grown area may now suit one that was passed over, so the search starts again. Each
        // merge shortens the list, so it ends.
        i = 0;
    }
    areas.push_back(area);
}

}  // namespace engine
