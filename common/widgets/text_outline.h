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

    /// After a field has changed.
    void Refresh();

protected:
    void Enabled() override;
    void Change(const Graphic&, Shape&) override {}
    virtual void Complete(TextStyle&) const {}
};
DESCRIBE(OutlineEx, OutlineColor, OutlineWidth)

/// In the colour of the outline that the text has already.
class OutlineScript : public OutlineEx {
public:
    OutlineScript() { OutlineWidth = 4; }

protected:
    void Created() override;
};
DESCRIBE(OutlineScript, OutlineColor, OutlineWidth)

/// With a shadow and a colour that changes from top to bottom.
class Text2DOutline : public OutlineEx {
public:
    bool UseShadow = false;
    Color ShadowOutlineColor;
    Vec2 ShadowOutlineOffset{0};  ///< to the right and up
    float ShadowOutlineWidth = 0;
    bool ShadowAlphaStand = false;   ///< the shadow stays while the text fades
    bool UseShadowGradient = false;  ///< in place of its one colour
    Color ShadowGradientTop, ShadowGradientBottom;
    bool UseTextGradient = false;
    Color GradientTop, GradientBottom;

protected:
    void Complete(TextStyle& style) const override;
    void Change(const Graphic& graphic, Shape& shape) override;

private:
    /// Shadow and outline are drawn as wide as the wider of them, and made thinner afterwards.
    float Widest() const { return std::max({OutlineWidth, UseShadow ? ShadowOutlineWidth : 0, 0.f}); }
};
DESCRIBE(Text2DOutline, OutlineColor, OutlineWidth, UseShadow, ShadowOutlineColor, ShadowOutlineOffset,
         ShadowOutlineWidth, ShadowAlphaStand, UseShadowGradient, ShadowGradientTop, ShadowGradientBottom,
         UseTextGradient, GradientTop, GradientBottom)

/// The same, and letters that stand apart or on a bow.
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
