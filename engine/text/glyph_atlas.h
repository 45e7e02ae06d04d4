#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/render/texture.h"
#include "engine/text/font.h"

#include <unordered_map>
#include <vector>

namespace engine {

/// Draws each glyph once, when it is first shown, into textures that are added as they fill up.
class GlyphAtlas : public Single<GlyphAtlas> {
public:
    struct Glyph {
        TexturePtr texture;  ///< nullptr if there is nothing to draw
        Rect place;          ///< in ems from the pen on the base line
        Rect area;           ///< 0..1 in the texture, from its upper left
    };
    /// Returns a glyph, which is drawn on first use. Returns nullptr if too many new glyphs were already drawn in this
    /// frame: try again in the next one.
    const Glyph* Get(const Font& font, uint32_t id);

private:
    struct Page {
        TexturePtr texture;
        int x = 0, y = 0, rowHeight = 0;  ///< the next free position; rows are filled from the top
    };
    Glyph Draw(const Font& font, uint32_t id);
    /// Returns a page with space for an image of this size: the last one, or a new one.
    Page& PageFor(int width, int height);

    std::unordered_map<const Font*, std::unordered_map<uint32_t, Glyph>> glyphs;
    std::vector<Page> pages;
    uint64_t frame = 0;
    int drawnInFrame = 0;
};

}  // namespace engine
