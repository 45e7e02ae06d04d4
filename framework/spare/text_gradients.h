#pragma once
#include "engine/core/describe.h"
#include "engine/ui/graphic.h"
#include "framework/framework.h"

namespace framework {

// Colour the letters of a text by height. Outline, shadow and words with a colour of their own stay as they are.

/// Bands in every letter: from the text's colour at its edges through four others.
class TextVerticalGradientThreeColor : public ShapeChange {
public:
    Color colorTop{1, 0, 0, 1}, colorCenterTop{1, 0, 0, 1}, colorCenter{0, 0, 1, 1}, colorBottomTop{1, 0, 0, 1};
    void Change(const Graphic& graphic, Shape& shape) override;
};
DESCRIBE(TextVerticalGradientThreeColor, colorTop, colorCenterTop, colorCenter, colorBottomTop)

/// One run over all lines.
class TextVerticalGradientTwoColor : public ShapeChange {
public:
    Color topColor{1, 1, 1, 1}, bottomColor{0, 0, 0, 1};
    float center = .5f;  ///< where the middle between both lies, in parts of the height
    void Change(const Graphic& graphic, Shape& shape) override;

private:
    Color At(float height) const;
};
DESCRIBE(TextVerticalGradientTwoColor, topColor, bottomColor, center)

}  // namespace framework
