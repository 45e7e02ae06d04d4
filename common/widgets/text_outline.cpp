/*
 * Writes outline, shadow and gradient into the style of the text on the same object, then edits
 * the vertices that are built from it. Refresh() copies the style, lets Complete() add what a
 * subclass needs, and sets it again. Change() works on the finished shape: Text2DOutline adjusts
 * the thickness of the layers and colours the shadow, and FontOutline moves the letters
 * afterwards.
 */
#include "common/widgets/text_outline.h"

#include "engine/ui/text.h"

#include <algorithm>
#include <cmath>
#include <span>

namespace common {

void OutlineEx::Enabled() {
    ShapeChange::Enabled();
    Refresh();
}

void OutlineEx::Refresh() {
    Text* text = object.Get<Text>();
    if (!text) return Console::Error("'{}' has no text to outline", object.name);
    TextStyle style = text->Style();
    style.outline = OutlineColor;
    // The style measures widths in text sizes: 4 units at size 40 become .1.
    style.outlineWidth = std::max(OutlineWidth, 0.f) / style.size;
    Complete(style);
    text->SetStyle(style);
    text->MarkChanged();
}

// Has to run before Refresh() writes `OutlineColor` into the style, or the colour found there
// would be lost. Without an outline in the style, the field keeps its value.
void OutlineScript::Created() {
    const Text* text = object.Get<Text>();
    if (text) OutlineColor = text->Style().outline.value_or(OutlineColor);
}

void Text2DOutline::Complete(TextStyle& style) const {
    const Vec2 offset = UseShadow ? ShadowOutlineOffset / style.size : Vec2(0);
    // The style counts the shadow's distance downwards, hence the sign: an offset of (2, -4) at
    // size 40 gives .1 down and .05 aside.
    style.shadow = -offset.y;
    style.shadowAside = offset.x;
    style.shadowColor = UseShadow ? std::optional(ShadowOutlineColor) : std::nullopt;
    style.outlineWidth = Widest() / style.size;
    style.gradientTop = UseTextGradient ? std::optional(GradientTop) : std::nullopt;
    style.gradientBottom = GradientBottom;
}

void Text2DOutline::Change(const Graphic& graphic, Shape& shape) {
    const Text* text = dynamic_cast<const Text*>(&graphic);
    if (!text || !text->Style().outline || shape.vertices.empty()) return;
    // The vertices are ordered by layer: shadow, outline, letters.
    const size_t count = shape.vertices.size() / text->Style().Layers();
    const std::span letters(shape.vertices.end() - std::ptrdiff_t(count), count);
    const auto makeThinner = [&](std::span<Vertex> layer, float width) {
        // With an outline of 3 and a shadow of 6, both layers are built with 6. The outline then
        // gets a share of .5, halfway back to the thickness of the letters, and the shadow keeps
        // its own.
        const float share = Widest() > 0 ? std::max(width, 0.f) / Widest() : 0;
        for (size_t i = 0; i < count; ++i)
            layer[i].thickness = std::lerp(letters[i].thickness, layer[i].thickness, share);
    };
    makeThinner({shape.vertices.end() - std::ptrdiff_t(2 * count), count}, OutlineWidth);
    if (!text->Style().HasShadow()) return;

    const std::span shadow(shape.vertices.begin(), count);
    makeThinner(shadow, ShadowOutlineWidth);
    const auto height = [](const Vertex& vertex) { return vertex.position.y; };
    const auto [lowest, highest] = std::ranges::minmax_element(shadow, {}, height);
    const float bottom = height(*lowest), top = height(*highest);
    const Color upper = UseShadowGradient ? ShadowGradientTop : ShadowOutlineColor;
    const Color lower = UseShadowGradient ? ShadowGradientBottom : ShadowOutlineColor;
    for (Vertex& vertex : shadow) {
        const Color color = Mix(lower, upper, top > bottom ? (height(vertex) - bottom) / (top - bottom) : 1);
        vertex.color = color.WithAlpha(ShadowAlphaStand ? color.a : color.a * text->Alpha()).Packed();
    }
}

float FontOutline::HeightAt(float share) const {
    if (curve.empty()) return 0;
    // For heights {0, 100, 0}, a share of .75 gives place 1.5, halfway between the last two: 50.
    const float place = std::clamp(share, 0.f, 1.f) * float(curve.size() - 1);
    const size_t first = std::min(size_t(place), curve.size() - 1), next = std::min(first + 1, curve.size() - 1);
    return std::lerp(curve[first], curve[next], place - float(first));
}

void FontOutline::Change(const Graphic& graphic, Shape& shape) {
    // Comes first, so that the shadow's gradient is measured on the straight text, before the
    // curve changes the heights.
    Text2DOutline::Change(graphic, shape);
    const Text* text = dynamic_cast<const Text*>(&graphic);
    if (!text || (!UseSpacing && !UseCurve)) return;
    const TextStyle style = text->Style();
    const size_t letters = shape.vertices.size() / 4 / style.Layers();
    const Rect room = transform.Rect();
    for (size_t i = 0; i < shape.vertices.size(); ++i) {
        Vec3& place = shape.vertices[i].position;
        // Four vertices make a letter. The remainder restarts the count in each layer, so shadow
        // and outline move along with their letter.
        const float letter = float(i / 4 % letters), last = float(letters - 1);
        // The alignment decides which letter stays in place: with five letters, a spacing of 10
        // and an alignment of .5, the first moves by -20 and the last by 20.
        if (UseSpacing && TextSpacing > 0) place.x += TextSpacing * (letter - last * style.align.x);
        if (UseCurve && room.size.x > 0) place.y += HeightAt((place.x - room.min.x) / room.size.x) * curveMultiplier;
    }
}

}  // namespace common
