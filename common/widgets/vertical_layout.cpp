/*
 * Stacks the children downwards and sums up their heights.
 */
#include "common/widgets/vertical_layout.h"

namespace common {

void VerticalLayout_M::Arrange() {
    const std::vector<Object*> children = LayoutChildren();
    if (children.empty()) return;
    // The loop adds a gap before each child, so one is taken off here: top gap 10, gap 5 and
    // heights 20 and 30 give -10, -35 and a total of 65.
    float depth = TopGap() - itemGapH;
    for (Object* child : children) {
        depth += itemGapH;
        AnchorAlong(1, 1, child->transform);
        PlaceAlong(1, -depth, child->transform);
        depth += child->transform.Height();
    }
    transform.SetHeight(depth);
}

}  // namespace common
