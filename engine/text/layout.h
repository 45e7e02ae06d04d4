#pragma once
#include "engine/text/shaped_text.h"

#include <cstdint>
#include <string_view>
#include <vector>

namespace engine {

/// Arranges a text in lines inside a rectangle, its room. Independent of windows and textures.
///
/// Positions are relative to the point of the room that the style's alignment names (its centre for 0.5 0.5), with y
/// up, so that they stay valid wherever the room is.
class TextLayout {
public:
    static constexpr float unlimited = 1e6f;
    /// Height of capital letters in ems, by which lines are centred. All fonts are close enough to this value.
    static constexpr float capitalHeight = .7f;

    void SetWords(std::string_view words, const TextStyle& style);
    void Arrange(Vec2 room);
    /// Returns the size that the text would have in a rectangle of this size, without arranging it.
    Vec2 SizeIn(Vec2 room);

    struct Glyph {
        const Font* font;
        uint32_t id;
        Vec2 position;  ///< of the pen, on the base line
        float em;
        uint32_t look;
    };
    const std::vector<Glyph>& Glyphs() const { return glyphs; }
    const TextLook& LookOf(const Glyph& glyph) const { return text.looks[glyph.look]; }

    Vec2 Size() const { return setting.size; }
    /// Returns the font size. It is smaller than that of the style if the text had to shrink.
    float FontSize() const { return setting.fontSize; }
    bool IsNarrow() const { return setting.isNarrow; }
    bool Fits() const { return setting.fits; }

    int LineCount() const { return int(setting.lines.size()); }
    struct Bytes {
        uint32_t begin, end;
    };
    /// Returns which bytes of the text are in a line, without the spaces at its end.
    Bytes LineBytes(int line) const;
    /// Returns the rectangle of a line, from its lower left corner.
    Rect LinePlace(int line) const;

    /// Returns the caret in front of a byte of the text: a rectangle without width, as high as the line.
    Rect Caret(size_t byte) const;
    /// Returns the byte at the caret position that is nearest to a point.
    size_t ByteAt(Vec2 point) const;

private:
    struct Line {
        uint32_t first = 0, end = 0, next = 0;  ///< clusters; the spaces from `end` to `next` have no width
        float width = 0;
        float scale = 1;  ///< size of its largest characters
        float middle = 0, left = 0;
    };
    struct Setting {
        float fontSize = 0;
        bool isNarrow = false, fits = true;
        Vec2 size{0};
        std::vector<Line> lines;
    };

    const ShapedText& Shaped(bool isNarrow);
    const ShapedText& Shown() const { return setting.isNarrow ? narrow : wide; }
    /// Chooses the largest text that fits the room.
    void Choose(Vec2 room, Setting& into);
    bool Try(Vec2 room, float fontSize, bool isNarrow, Setting& into);
    /// Makes the lines of each paragraph about equally long.
    void Balance(Setting& into);
    static void BreakLines(const ShapedText& shaped, uint32_t first, uint32_t end, float room,
                           std::vector<Line>& lines);
    static Line MakeLine(const ShapedText& shaped, uint32_t first, uint32_t next);
    void PlaceLine(const Line& line);
    float LineHeight(const Line& line) const { return style.lineSpacing * setting.fontSize * line.scale; }
    uint32_t ByteOf(uint32_t cluster) const;
    /// Returns the caret's x before a cluster, or at the line's end for a cluster behind the line.
    float CaretLeft(const Line& line, uint32_t cluster) const;

    TextStyle style;
    MarkedText text;
    ShapedText wide, narrow;
    bool isWideShaped = false, isNarrowShaped = false;

    Setting setting, trial;
    std::vector<Line> evenLines;
    std::vector<Glyph> glyphs;
    std::vector<float> clusterLeft;  ///< left edge of each cluster
    std::vector<uint32_t> order;     ///< clusters of the line being placed, from left to right
};

}  // namespace engine
