#pragma once
#include "engine/core/math.h"
#include "engine/render/texture.h"

#include <cstdint>
#include <vector>

namespace engine {

/// A corner of a quad that a widget draws. All images and texts share this format and one shader, so that a whole
/// canvas is drawn in a few calls.
struct Vertex {
    Vec3 position;        ///< in units of the widget's rectangle until the canvas places it
    Vec2 uv;              ///< 0..1 in the texture, from its upper left
    uint32_t color;       ///< as returned by Color::Packed()
    uint32_t edge = 0;    ///< glyphs: the colour of their outline
    float thickness = 0;  ///< glyphs: how far their contour is moved outwards, in parts of the em
    float edgeWidth = 0;  ///< glyphs: width of the outline beyond that, in parts of the em
};

/// Glyph textures contain distances from the glyph's contour in place of coverage: 0 is `glyphOutside` em outside of
/// it, 1 is `glyphInside` em inside. So glyphs stay sharp at every scale, and outlines cost nothing.
constexpr float glyphOutside = .18f, glyphInside = .04f;
/// Size of one em, and of one side of a glyph texture, in texels.
constexpr int glyphEm = 80, glyphPageSize = 2048;

/// The quads of one widget, four corners each: lower left, lower right, upper right, upper left.
struct Shape {
    enum class Kind : uint8_t { Picture, Glyph };
    /// Consecutive quads with the same texture.
    struct Run {
        TexturePtr texture;  ///< nullptr: plain colour
        Kind kind = Kind::Picture;
        int firstVertex = 0, vertexCount = 0;
    };
    std::vector<Vertex> vertices;
    std::vector<Run> runs;

    void Clear() {
        vertices.clear();
        runs.clear();
    }
    /// Adds a quad and returns its four corners. The pointer is valid until the next call.
    Vertex* AddQuad(const TexturePtr& texture, Kind kind = Kind::Picture);
    /// Adds a rectangle that shows the part `uv` of a texture, in fractions. In `place` y goes up, in `uv` it goes
    /// down, like the rows of an image.
    void AddRect(Rect place, Rect uv, Color color, const TexturePtr& texture, Kind kind = Kind::Picture);
};

}  // namespace engine
