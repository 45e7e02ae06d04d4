#pragma once
#include "common/widgets/text_outline.h"
#include "sorting/sorting.h"

namespace sorting {

/// A text outline whose colour can be changed to suit the room behind it.
class MyOutline : public FontOutline {
public:
    MyOutline() {
        OutlineColor = {1, 1, 1, 1};
        OutlineWidth = 7;
    }
    void SetOutlineColor(Color colour) {
        OutlineColor = colour;
        Refresh();
    }
};
DESCRIBE(MyOutline, OutlineColor, OutlineWidth, UseShadow, ShadowOutlineColor, ShadowOutlineOffset, ShadowOutlineWidth,
         ShadowAlphaStand, UseShadowGradient, ShadowGradientTop, ShadowGradientBottom, UseTextGradient, GradientTop,
         GradientBottom, UseSpacing, TextSpacing, UseCurve, curve, curveMultiplier)

}  // namespace sorting
