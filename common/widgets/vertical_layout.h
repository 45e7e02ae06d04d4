#pragma once
#include "common/widgets/auto_layout.h"

namespace common {

/// Arranges children of any height in a column. The object takes the height that they need.
class VerticalLayout_M : public AutoLayout_M {
public:
    float itemGapH = 0;

    void Arrange() override;
};
DESCRIBE(VerticalLayout_M, topHaveGap, topGap, noLayoutChilds, itemGapH)

}  // namespace common
