#pragma once
#include "common/widgets/auto_layout.h"

namespace common {

/// Children of any height, one below the other. It reaches down to the end of the last.
class VerticalLayout_M : public AutoLayout_M {
public:
    float itemGapH = 0;

    void Arrange() override;
};
DESCRIBE(VerticalLayout_M, topHaveGap, topGap, noLayoutChilds, itemGapH)

}  // namespace common
