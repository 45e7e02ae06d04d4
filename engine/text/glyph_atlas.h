#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/render/texture.h"
#include "engine/text/font.h"

#include <unordered_map>
#include <vector>

namespace engine {

/// The glyphs that were shown so far, drawn once each into textures that are added as they fill up.
class GlyphAtlas : public Single<GlyphAtlas> {
public:
    struct Glyph {
        TexturePtr texture;  ///< none: a blank
        Rect place;          ///< in ems from the pen on the base line
        Rect area;           ///< 0..1 in the texture, from its upper left
    };
    /// None when this frame has drawn enough new glyphs; the next one goes on.
    const Glyph* Get(const Font& font, uint32_t id);

private:
    struct Page {
        TexturePtr texture;
        int x = 0, y = 0, rowHeight = 0;  ///< the next free place, in rows from the top
    };
    Glyph Draw(const Font& font, uint32_t id);
    /// Room for a picture of that size on the last page, or on a new one.
    Page& PageFor(int width, int height);

    std::unordered_map<const Font*, std::unordered_map<uint32_t, Glyph>> glyphs;
    std::vector<Page> pages;
    uint64_t frame = 0;
    int drawnInFrame = 0;
};

}  // namespace engine
