#pragma once
#include "engine/text/layout.h"
#include "engine/ui/content_sizer.h"
#include "engine/ui/graphic.h"

#include <string>

namespace engine {

/// Shows text in any of the game's languages. Supports the tags <b>, <color="#RRGGBB"> and <size=40>. Sides without a
/// size in the template take the size of the text.
class Text : public Graphic, public ContentSizer {
public:
    Text() : ContentSizer(object) {}

    const std::string& Words() const { return words; }
    void SetWords(std::string newWords);

    /// Returns the style of the text, with its current colour.
    TextStyle Style() const;
    void SetStyle(TextStyle newStyle);

    /// Returns the place of a text input's caret in front of this byte of the text, in units of the rectangle. ByteAt()
    /// does the reverse.
    Rect Caret(size_t byte) const;
    size_t ByteAt(Vec2 point) const;

protected:
    void BuildShape(Shape& shape) override;
    Vec2 Measure(Sides known, Vec2 room) const override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void WordsChanged();
    /// The measured text, which may not be broken into lines yet.
    TextLayout& Read() const;
    /// The text broken into lines for the current rectangle.
    const TextLayout& Arranged() const;
    /// Adds a layer of glyphs, thickened by this fraction of the font size. Returns false while the atlas lacks some.
    bool AddGlyphs(Shape& shape, Vec2 origin, float fatter, const std::optional<Color>& plain) const;

    std::string words;
    TextStyle style;

    mutable TextLayout layout;
    mutable bool isRead = false;
    mutable std::optional<Vec2> arrangedFor;
};

}  // namespace engine
