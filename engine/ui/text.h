#pragma once
#include "engine/text/layout.h"
#include "engine/ui/graphic.h"
#include "engine/ui/own_size.h"

#include <string>

namespace engine {

/// Words on a canvas, in any of the game's languages. Knows the tags <b>, <color="#RRGGBB"> and <size=40>. Sides that
/// nobody has written take the size of the words.
class Text : public Graphic, public OwnSize {
public:
    Text() : OwnSize(object) {}

    const std::string& Words() const { return words; }
    void SetWords(std::string newWords);

    /// With the colour that the text has now.
    TextStyle Style() const;
    void SetStyle(TextStyle newStyle);

    /// For those who write into it, in units of the rectangle: where the caret stands before a byte of the words, and
    /// before which byte a point lies.
    Rect Caret(size_t byte) const;
    size_t ByteAt(Vec2 point) const;

protected:
    void BuildShape(Shape& shape) override;
    Vec2 Measure(Sides known, Vec2 room) const override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void WordsChanged();
    /// Measured, but maybe not in lines yet.
    TextLayout& Read() const;
    /// In lines for the present rectangle.
    const TextLayout& Arranged() const;
    /// All glyphs once, made fatter by that part of the size. False when some are still to be drawn.
    bool AddGlyphs(Shape& shape, Vec2 origin, float fatter, const std::optional<Color>& plain) const;

    std::string words;
    TextStyle style;

    mutable TextLayout layout;
    mutable bool isRead = false;
    mutable std::optional<Vec2> arrangedFor;
};

}  // namespace engine
