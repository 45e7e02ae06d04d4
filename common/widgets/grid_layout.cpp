/*
 * Sizes the object for its rows and columns, then places the children by index. If there are no
 * children to lay out, the object keeps its size.
 */
#include "common/widgets/grid_layout.h"

#include <algorithm>

namespace common {

void GridLayout_M::Arrange() {
    const std::vector<Object*> children = LayoutChildren();
    if (children.empty()) return;

    const int columns = std::max(int(itemRowNum), 1);
    const Vec2 cell(perItemW, perItemH), step = cell + Vec2(itemGapW, itemGapH);
    // Hidden children still take up space at the bottom.
    const int rows = (object.ChildCount() - FreeChildCount() + columns - 1) / columns;
    // Each row brings a gap, and the last one is taken off: 3 rows of 50 with gaps of 10 need 180
    // - 10 = 170.
    const float height = TopGap() + step.y * float(rows) - itemGapH + (downHaveGap ? downGap : 0);
    transform.SetSize({step.x * float(columns) - itemGapW, height});

    for (int i = 0; i < int(children.size()); ++i) {
        Transform& child = children[size_t(i)]->transform;
        const Vec2 size = child.Size();
        child.SetPivot({.5f, 1});
        child.SetAnchor({0, 1});
        // Set again after the change of anchors, so that the child keeps the size it had before.
        child.SetSize(size);
        child.SetAnchoredPosition({cell.x / 2 + step.x * float(i % columns), -TopGap() - step.y * float(i / columns)});
    }
}

}  // namespace common
