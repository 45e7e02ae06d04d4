#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/text/text_style.h"
#include "engine/ui/graphic.h"

#include <algorithm>
#include <vector>

namespace common {

/// Gives the text on its object an outline. Lengths are units of the canvas at the size of the text.
class OutlineEx : public ShapeChange {
public:
    Color OutlineColor;
    float OutlineWidth = 0;

    /// Applies the fields to the text. To be called after they were changed.
    void Refresh();

protected:
    void Enabled() override;
    void Change(const Graphic&, Shape&) override {}
    virtual void Complete(TextStyle&) const {}
};
DESCRIBE(OutlineEx, OutlineColor, OutlineWidth)

/// An outline that takes the colour of the outline which the text already has.
class OutlineScript : public OutlineEx {
public:
    OutlineScript() { OutlineWidth = 4; }

protected:
    void Created() override;
};
DESCRIBE(OutlineScript, OutlineColor, OutlineWidth)

/// An outline with an optional shadow, and an optional colour gradient from top to bottom.
class Text2DOutline : public OutlineEx {
public:
    bool UseShadow = false;
    Color ShadowOutlineColor;
    Vec2 ShadowOutlineOffset{0};  ///< distance from the text, to the right and up
    float ShadowOutlineWidth = 0;
    bool ShadowAlphaStand = false;   ///< the shadow keeps its alpha while the text fades
    bool UseShadowGradient = false;  ///< replaces the shadow's single colour
    Color ShadowGradientTop, ShadowGradientBottom;
    bool UseTextGradient = false;
    Color GradientTop, GradientBottom;

protected:
    void Complete(TextStyle& style) const override;
    void Change(const Graphic& graphic, Shape& shape) override;

private:
    /// Returns the greater width of outline and shadow. Both are drawn with it, and made thinner afterwards.
    float Widest() const { return std::max({OutlineWidth, UseShadow ? ShadowOutlineWidth : 0, 0.f}); }
};
DESCRIBE(Text2DOutline, OutlineColor, OutlineWidth, UseShadow, ShadowOutlineColor, ShadowOutlineOffset,
         ShadowOutlineWidth, ShadowAlphaStand, UseShadowGradient, ShadowGradientTop, ShadowGradientBottom,
         UseTextGradient, GradientTop, GradientBottom)

/// A Text2DOutline that can also space out the letters or place them on a curve.
class FontOutline : public Text2DOutline {
public:
    FontOutline() {
        OutlineColor = {0, 0, 0, 1};
        OutlineWidth = 3;
    }
    bool UseSpacing = false;
    float TextSpacing = 0;
    bool UseCurve = false;
    std::vector<float> curve{0, 200};  ///< heights at even distances over the width of the text's rectangle
    float curveMultiplier = 1;

protected:
    void Change(const Graphic& graphic, Shape& shape) override;

private:
    float HeightAt(float share) const;
};
DESCRIBE(FontOutline, OutlineColor, OutlineWidth, UseShadow, ShadowOutlineColor, ShadowOutlineOffset,
         ShadowOutlineWidth, ShadowAlphaStand, UseShadowGradient, ShadowGradientTop, ShadowGradientBottom,
         UseTextGradient, GradientTop, GradientBottom, UseSpacing, TextSpacing, UseCurve, curve, curveMultiplier)

}  // namespace common
