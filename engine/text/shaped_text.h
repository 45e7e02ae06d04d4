#pragma once
#include "engine/text/font.h"
#include "engine/text/line_breaks.h"
#include "engine/text/marked_text.h"
#include "engine/text/text_style.h"

namespace engine {

/// A text converted to the glyphs of its fonts: joined, mirrored and measured, but not yet in lines. All measures are
/// relative to the size of the text, so that they are valid for every size.
struct ShapedText {
    struct Glyph {
        const Font* font = nullptr;
        uint32_t id = 0;
        Vec2 offset{0};     ///< from the pen position
        float advance = 0;  ///< how far the pen moves
        float scale = 1;    ///< size of its em, relative to that of the text
        uint32_t look = 0;
    };
    /// Characters that can't be separated: a letter with its marks, or several that form one glyph.
    struct Cluster {
        uint32_t firstCharacter = 0;
        uint32_t firstGlyph = 0, glyphCount = 0;  ///< from left to right
        float width = 0;
        float scale = 1;        ///< size of its characters, relative to that of the text
        uint8_t level = 0;      ///< nesting level of text directions; odd levels run from right to left
        uint8_t baseLevel = 0;  ///< level of the paragraph
        Break after = Break::No;
        bool isBlank = false;
    };
    std::vector<Glyph> glyphs;
    std::vector<Cluster> clusters;  ///< in reading order

    void Shape(const MarkedText& text, const TextStyle& style, bool narrow);
};

}  // namespace engine
