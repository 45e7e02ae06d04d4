#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// Places children by rules of its own, in the very call that adds, shows, hides or resizes one of them.
class AutoLayout_M : public Component, public Arranger {
public:
    bool topHaveGap = false;
    float topGap = 0;  ///< above the first row
    bool downHaveGap = false;
    float downGap = 0;  ///< below the last row
    /// Stay where they are.
    std::vector<Ref<Object>> noLayoutChilds;

    void RefreshChildsLayout() { object.ArrangeContent(); }
    /// After a child has come or changed. One that takes no part is refused, with a line.
    void RefreshOneChildLayout(const Object& child);

protected:
    /// Those that are shown and take part, in their order.
    std::vector<Object*> LayoutChildren() const;
    int FreeChildCount() const;
    float TopGap() const { return topHaveGap ? topGap : 0; }

private:
    bool IsFree(const Object& child) const;
};

/// Hangs a child on that share of its parent along one axis, with its size. Across, one that stretches goes on
/// stretching, any other stands in the middle.
void HangAlong(int axis, float share, Transform& child);
/// From there on, so far along the axis.
void PlaceAlong(int axis, float place, Transform& child);

}  // namespace common
