/*
 * Places active children one behind the other along one axis, all with the same size and gap.
 * Depending on the settings, the object's size, the children's size or the gap is computed from
 * the other two.
 */
#include "common/widgets/mid_layout.h"

#include "common/widgets/auto_layout.h"

#include <algorithm>
#include <vector>

namespace common {

// The size and gap are references, so what Arrange() computes is stored in the public fields and
// stays there.
MidLayoutMono::Line MidLayoutMono::Along() {
    if (layDir == LayDir::Hor) return {isFitItemW, perItemW, horGap, leftGap, rightGap};
    return {isFitItemH, perItemH, verGap, topGap, downGap};
}

void MidLayoutMono::Arrange() {
    std::vector<Object*> children;
    for (Object* child : object.Children())
        if (child->IsActive()) children.push_back(child);
    if (object.ChildCount() == 0) return;

    const int axis = layDir == LayDir::Hor ? 0 : 1;
    // Columns run downwards, where y is negative.
    const float sign = axis == 0 ? 1 : -1, count = float(children.size()), gaps = std::max(count - 1, 0.f);
    const Line line = Along();
    const float room = transform.Size()[axis] - line.before - line.after;
    if (!IsContentFix) {
        Vec2 size = transform.Size();
        // Four children of 100 with gaps of 10 and edges of 20 need 20 + 400 + 30 + 20 = 470.
        size[axis] = line.before + line.size * count + line.gap * gaps + line.after;
        transform.SetSize(size);
    } else if (line.stretches && count > 0) {
        line.size = (room - line.gap * gaps) / count;
    } else if (count > 1) {
        // With room for 440 and four children of 80, each gap is 120 / 3 = 40. A single child has
        // no gap to compute, which would divide by zero.
        line.gap = (room - line.size * count) / gaps;
    }

    float place = line.before;
    for (Object* child : children) {
        AnchorAlong(axis, axis == 0 ? 0 : 1, child->transform);
        Vec2 size = child->transform.Size();
        size[axis] = line.size;
        child->transform.SetSize(size);
        PlaceAlong(axis, place * sign, child->transform);
        place += line.size + line.gap;
    }
}

}  // namespace common
