#include "engine/ui/text.h"

#include "engine/scene/object.h"
#include "engine/text/glyph_atlas.h"

#include <algorithm>

namespace engine {

namespace {
constexpr float boldThickness = .025f;  ///< our fonts are bold already
constexpr float slant = .2f;            ///< of italics: shift to the right for each unit of height
constexpr float softEdge = .07f;        ///< room for the soft edge of the smallest letters, in ems

/// Cuts off the margin of a glyph's image, which is wider than most texts need.
Rect Inner(const Rect& rect, Vec2 cut) { return {rect.At(cut), rect.size * (1.f - 2.f * cut)}; }

void PaintGradient(Vertex* corners, const TextLayout::Glyph& glyph, float baseLine, Color top, Color bottom) {
    for (int i = 0; i < 4; ++i) {
        const float share = (corners[i].position.y - baseLine) / (TextLayout::capitalHeight * glyph.em);
        corners[i].color = Mix(bottom, top, share).Packed();
    }
}
}  // namespace

// ---- words and style

void Text::SetWords(std::string newWords) {
    if (newWords == words) return;
    words = std::move(newWords);
    WordsChanged();
}

TextStyle Text::Style() const {
    TextStyle current = style;
    current.color = GetColor();
    return current;
}

void Text::SetStyle(TextStyle newStyle) {
    if (newStyle == Style()) return;
    SetColor(newStyle.color);
    style = std::move(newStyle);
    WordsChanged();
}

void Text::WordsChanged() {
    isRead = false;
    arrangedFor.reset();
    MarkChanged();
    if (FollowsWidth() || FollowsHeight()) object.ArrangeContent();
}

void Text::CopyFrom(const Component& source, const CopyMap& copies) {
    Graphic::CopyFrom(source, copies);
    const Text& other = static_cast<const Text&>(source);
    CopyFollowing(other);
    words = other.words;
    style = other.style;
}

// ---- measure

TextLayout& Text::Read() const {
    if (!isRead) layout.SetWords(words, style);
    isRead = true;
    return layout;
}

const TextLayout& Text::Arranged() const {
    const Vec2 size = transform.Size();
    if (arrangedFor != size) Read().Arrange(size);
    arrangedFor = size;
    return layout;
}

/// Only texts whose style `fits` shrink to the available room. They request no more than one line.
Vec2 Text::Measure(Sides known, Vec2 room) const {
    if (!style.fits) return Read().SizeIn(known.Or(Vec2(TextLayout::unlimited)));
    const float oneLine = style.lineSpacing * style.size;
    return Read().SizeIn(known.Or({room.x, room.y > 0 ? std::min(room.y, oneLine) : oneLine}));
}

Rect Text::Caret(size_t byte) const {
    Rect caret = Arranged().Caret(byte);
    caret.min += transform.Rect().At(style.align);
    return caret;
}

size_t Text::ByteAt(Vec2 point) const { return Arranged().ByteAt(point - transform.Rect().At(style.align)); }

// ---- shape

void Text::BuildShape(Shape& shape) {
    Arranged();
    const Vec2 origin = transform.Rect().At(style.align);
    shape.vertices.reserve(4 * style.Layers() * layout.Glyphs().capacity());  // as in TextLayout::Arrange
    bool isWhole = true;
    // Shadows and outlines of all letters come first, so that none of them covers a neighbouring letter.
    const auto addBelow = [&](Vec2 place, Color color) {
        isWhole &= AddGlyphs(shape, place, style.outlineWidth, color.WithAlpha(color.a * Alpha()));
    };
    if (style.HasShadow()) {
        const Vec2 fall = Vec2(style.shadowAside, -style.shadow) * layout.FontSize();
        addBelow(origin + fall, style.shadowColor ? *style.shadowColor : *style.outline);
    }
    if (style.outline) addBelow(origin, *style.outline);
    isWhole &= AddGlyphs(shape, origin, 0, std::nullopt);
    if (!isWhole) MarkChanged();  // the next frame adds the missing glyphs
}

bool Text::AddGlyphs(Shape& shape, Vec2 origin, float fatter, const std::optional<Color>& plain) const {
    bool isWhole = true;
    for (const TextLayout::Glyph& glyph : layout.Glyphs()) {
        const GlyphAtlas::Glyph* picture = GlyphAtlas::Instance().Get(*glyph.font, glyph.id);
        isWhole &= picture != nullptr;
        if (!picture || !picture->texture) continue;

        const TextLook& look = layout.LookOf(glyph);
        const Font::Entry& font = glyph.font->entry;
        const float thickness = font.thick / 2 + (look.isBold || style.bold ? boldThickness : 0) + fatter / font.scale;
        const Vec2 cut = Vec2(std::max(0.f, glyphOutside - thickness - softEdge)) / picture->place.size;
        const Vec2 pen = origin + glyph.position;
        Rect place = Inner(picture->place, cut);
        place = {pen + place.min * glyph.em, place.size * glyph.em};

        // Invisible letters have no shadow either.
        const float shown = look.color ? look.color->a : 1;
        const Color ink = look.color ? look.color->WithAlpha(Alpha()) : GetColor();
        const Color color = plain ? plain->WithAlpha(plain->a * shown) : ink.WithAlpha(ink.a * shown);
        shape.AddRect(place, Inner(picture->area, cut), color, picture->texture, Shape::Kind::Glyph);
        Vertex* corners = &shape.vertices[shape.vertices.size() - 4];
        for (int i = 0; i < 4; ++i) {
            corners[i].thickness = thickness;
            if (style.italic) corners[i].position.x += slant * (corners[i].position.y - pen.y);
        }
        if (!plain && !look.color && style.gradientTop)
            PaintGradient(corners, glyph, pen.y, style.gradientTop->WithAlpha(Alpha()),
                          style.gradientBottom.value_or(color).WithAlpha(Alpha()));
    }
    return isWhole;
}

}  // namespace engine
