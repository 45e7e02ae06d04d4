/*
 * Keeps the glyphs drawn so far in shared textures. Get() returns a known glyph or lets Draw()
 * make its distance field, for which PageFor() finds room on the last page: left to right in rows,
 * with a new page when the last is full.
 */
#include "engine/text/glyph_atlas.h"

#include "engine/core/task.h"
#include "engine/render/shape.h"
#include "engine/text/distance_field.h"

#include <algorithm>

namespace engine {

namespace {
constexpr int mostInFrame = 200;
}  // namespace

const GlyphAtlas::Glyph* GlyphAtlas::Get(const Font& font, uint32_t id) {
    auto& known = glyphs[&font];
    if (const auto found = known.find(id); found != known.end()) return &found->second;
    if (frame != Frame::Current().number) drawnInFrame = 0;
    frame = Frame::Current().number;
    // Limits the work of one frame: after 200 new glyphs the rest get nullptr, and can be drawn
    // when asked for in a later frame.
    if (++drawnInFrame > mostInFrame) return nullptr;
    return &known.emplace(id, Draw(font, id)).first->second;
}

GlyphAtlas::Glyph GlyphAtlas::Draw(const Font& font, uint32_t id) {
    const DistanceField field = DrawDistances(font.Handle(), id, font.Unit());
    const int width = field.pixels.width, height = field.pixels.height;
    // Get() stores the empty glyph too, so a blank one isn't drawn again.
    if (width == 0 || width > glyphPageSize || height > glyphPageSize) return {};

    Page& page = PageFor(width, height);
    page.texture->Add(page.x, page.y, field.pixels);
    const Vec2 size(width, height);
    const Glyph glyph{page.texture,
                      {field.corner / float(glyphEm), size / float(glyphEm)},
                      {Vec2(page.x, page.y) / float(glyphPageSize), size / float(glyphPageSize)}};
    page.x += width;
    return glyph;
}

GlyphAtlas::Page& GlyphAtlas::PageFor(int width, int height) {
    if (!pages.empty()) {
        Page& page = pages.back();
        if (page.x + width > glyphPageSize) {
            page.x = 0;
            page.y += page.rowHeight;
            page.rowHeight = 0;
        }
        // A tall glyph can raise a row that has begun, so the height is settled before the check.
        page.rowHeight = std::max(page.rowHeight, height);
        if (page.y + page.rowHeight <= glyphPageSize) return page;
    }
    const Pixels empty{glyphPageSize, glyphPageSize, 1, std::vector<uint8_t>(size_t(glyphPageSize) * glyphPageSize)};
    return pages.emplace_back(Page{std::make_shared<Texture>(empty), 0, 0, height});
}

}  // namespace engine
