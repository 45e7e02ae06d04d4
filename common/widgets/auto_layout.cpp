/*
 * Selects the children that a layout arranges, and gives layouts the means to anchor and place
 * them along one axis.
 */
#include "common/widgets/auto_layout.h"

#include <algorithm>

namespace common {

bool AutoLayout_M::IsFree(const Object& child) const {
    return std::ranges::any_of(noLayoutChilds, [&](const Ref<Object>& each) { return each.Get() == &child; });
}

// The child is only checked; the whole layout is arranged again, because one change can move the
// others.
void AutoLayout_M::RefreshOneChildLayout(const Object& child) {
    if (IsFree(child))
        Console::Error("Error[{}]:{}不能够刷新不受布局控制的节点", Kind().name, object.name);
    else
        RefreshChildsLayout();
}

std::vector<Object*> AutoLayout_M::LayoutChildren() const {
    std::vector<Object*> children;
    for (Object* child : object.Children())
        if (child->IsActive() && !IsFree(*child)) children.push_back(child);
    return children;
}

int AutoLayout_M::FreeChildCount() const {
    return int(std::ranges::count_if(object.Children(), [this](const Object* child) { return IsFree(*child); }));
}

// With axis 1 and share 1, the child hangs from the top edge by its own top. Horizontally, anchors
// 0 and 1 stay as they are, while equal ones become .5.
void AnchorAlong(int axis, float share, Transform& child) {
    Vec2 min = child.AnchorMin(), max = child.AnchorMax(), pivot = child.Pivot();
    const int across = 1 - axis;
    min[axis] = max[axis] = pivot[axis] = share;
    if (min[across] == max[across]) min[across] = max[across] = pivot[across] = .5f;
    // Read before the anchors change and set again afterwards, so that the new anchors don't
    // resize the child.
    const Vec2 size = child.Size();
    child.SetPivot(pivot);
    child.SetAnchors(min, max);
    child.SetSize(size);
}

void PlaceAlong(int axis, float place, Transform& child) {
    Vec2 position = child.AnchoredPosition();
    const int across = 1 - axis;
    position[axis] = place;
    if (child.AnchorMin()[across] == child.AnchorMax()[across]) position[across] = 0;
    child.SetAnchoredPosition(position);
}

}  // namespace common
