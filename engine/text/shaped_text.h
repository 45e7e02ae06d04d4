#pragma once
#include "engine/text/font.h"
#include "engine/text/line_breaks.h"
#include "engine/text/marked_text.h"
#include "engine/text/text_style.h"

namespace engine {

/// Characters turned into the glyphs of their fonts: joined, mirrored and measured, but not yet in lines. All measures
/// are in parts of the size of the text, so that it holds for every size.
struct ShapedText {
    struct Glyph {
        const Font* font = nullptr;
        uint32_t id = 0;
        Vec2 offset{0};     ///< from the pen
        float advance = 0;  ///< of the pen
        float scale = 1;    ///< its em
        uint32_t look = 0;
    };
    /// Characters that cannot be parted: a letter with its marks, or several that make one glyph.
    struct Cluster {
        uint32_t firstCharacter = 0;
        uint32_t firstGlyph = 0, glyphCount = 0;  ///< from left to right
        float width = 0;
        float scale = 1;        ///< size of its characters
        uint8_t level = 0;      ///< of nested directions; odd ones run to the left
        uint8_t baseLevel = 0;  ///< that of the paragraph
        Break after = Break::No;
        bool isBlank = false;
    };
    std::vector<Glyph> glyphs;
    std::vector<Cluster> clusters;  ///< in the order in which they are read

    void Shape(const MarkedText& text, const TextStyle& style, bool narrow);
};

}  // namespace engine
