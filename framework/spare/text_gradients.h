#pragma once
#include "engine/core/describe.h"
#include "engine/ui/graphic.h"
#include "framework/framework.h"

namespace framework {

// Colour the characters of a text by height. Outlines, shadows and words with their own colour stay unchanged.

/// Colours each character in bands: the text's own colour at the upper and lower edge, and four others between them.
class TextVerticalGradientThreeColor : public ShapeChange {
public:
    Color colorTop{1, 0, 0, 1}, colorCenterTop{1, 0, 0, 1}, colorCenter{0, 0, 1, 1}, colorBottomTop{1, 0, 0, 1};
    void Change(const Graphic& graphic, Shape& shape) override;
};
DESCRIBE(TextVerticalGradientThreeColor, colorTop, colorCenterTop, colorCenter, colorBottomTop)

/// Colours a text with one gradient from top to bottom, over all its lines.
class TextVerticalGradientTwoColor : public ShapeChange {
public:
    Color topColor{1, 1, 1, 1}, bottomColor{0, 0, 0, 1};
    float center = .5f;  ///< position of the colour halfway between both, as a fraction of the height
    void Change(const Graphic& graphic, Shape& shape) override;

private:
    Color At(float height) const;
};
DESCRIBE(TextVerticalGradientTwoColor, topColor, bottomColor, center)

}  // namespace framework
