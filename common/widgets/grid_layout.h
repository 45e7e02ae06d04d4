#pragma once
#include "common/widgets/auto_layout.h"

namespace common {

/// Arranges children in cells of one size, row by row from the top, each centred horizontally in its cell. The object
/// takes the size that the cells need.
class GridLayout_M : public AutoLayout_M {
public:
    uint32_t itemRowNum = 1;  ///< cells in a row
    float perItemW = 0, perItemH = 0;
    float itemGapW = 0, itemGapH = 0;

    void Arrange() override;
};
DESCRIBE(GridLayout_M, topHaveGap, topGap, downHaveGap, downGap, noLayoutChilds, itemRowNum, perItemW, perItemH,
         itemGapW, itemGapH)

}  // namespace common
