#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// Base class of layouts that arrange their children immediately when one is added, shown, hidden or resized.
class AutoLayout_M : public Component, public Arranger {
public:
    bool topHaveGap = false;
    float topGap = 0;  ///< space above the first row, if topHaveGap is true
    bool downHaveGap = false;
    float downGap = 0;  ///< space below the last row, if downHaveGap is true
    /// Children that the layout doesn't move.
    std::vector<Ref<Object>> noLayoutChilds;

    void RefreshChildsLayout() { object.ArrangeContent(); }
    /// Updates the layout after a child was added or changed. Logs an error if the child is one of `noLayoutChilds`.
    void RefreshOneChildLayout(const Object& child);

protected:
    /// The visible children that the layout moves, in order.
    std::vector<Object*> LayoutChildren() const;
    int FreeChildCount() const;
    float TopGap() const { return topHaveGap ? topGap : 0; }

private:
    bool IsFree(const Object& child) const;
};

/// Anchors a child at a fraction of its parent's length along an axis (0: x, 1: y) and keeps its size. Across the axis,
/// a child that stretches keeps stretching, and any other is centred.
void AnchorAlong(int axis, float share, Transform& child);
/// Places the child at this distance from its anchor along the axis.
void PlaceAlong(int axis, float place, Transform& child);

}  // namespace common
