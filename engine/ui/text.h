#pragma once
#include "engine/text/layout.h"
#include "engine/ui/graphic.h"

#include <string>

namespace engine {

/// Words on a canvas, in any of the game's languages. Knows the tags <b>, <color="#RRGGBB"> and <size=40>.
class Text : public Graphic {
public:
    const std::string& Words() const { return words; }
    void SetWords(std::string newWords);

    /// With the colour that the text has now.
    TextStyle Style() const;
    void SetStyle(TextStyle newStyle);

    /// Sides that nobody has written take the size of the words, and the layout around the text follows.
    void FollowWords(bool withWidth, bool withHeight);
    bool FollowsWidth() const { return followsWidth; }
    bool FollowsHeight() const { return followsHeight; }

    /// Of the words as they are now, in canvas units.
    Vec2 PreferredSize() const;
    /// The size to take where so much room is left: as it is written, or that of the words, which shrink into the room
    /// only if their style fits.
    Vec2 SizeIn(Vec2 room) const;

    /// For those who write into it, in units of the rectangle: where the caret stands before a byte of the words, and
    /// before which byte a point lies.
    Rect Caret(size_t byte) const;
    size_t ByteAt(Vec2 point) const;

protected:
    void BuildShape(Shape& shape) override;
    void Enabled() override;
    void SizeChanged() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void WordsChanged();
    /// The words as last set, measured but maybe not in lines yet.
    TextLayout& Read() const;
    const TextLayout& Arranged() const;
    /// All glyphs once, made fatter by that part of the size. False when some are still to be drawn.
    bool AddGlyphs(Shape& shape, Vec2 origin, float fatter, const std::optional<Color>& plain) const;
    Task<> BuildAgain();

    std::string words;
    TextStyle style;
    bool followsWidth = false, followsHeight = false;

    mutable TextLayout layout;
    mutable bool isRead = false, isArranged = false;
};

}  // namespace engine
