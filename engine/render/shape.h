#pragma once
#include "engine/core/math.h"
#include "engine/render/texture.h"

#include <cstdint>
#include <vector>

namespace engine {

/// One corner of what a widget draws. All pictures and texts share this form and one shader, so that a whole canvas
/// goes out in a few calls.
struct Vertex {
    Vec3 position;        ///< in units of the widget's rectangle until the canvas places it
    Vec2 uv;              ///< 0..1 in the texture, from its upper left
    uint32_t color;       ///< Color::Packed
    uint32_t edge = 0;    ///< glyphs: the colour of their outline
    float thickness = 0;  ///< glyphs: how far their outline is moved outwards, in parts of the em
    float edgeWidth = 0;  ///< glyphs: width of the outline beyond that, in parts of the em
};

/// Glyph textures hold distances from the outline of the letter in place of coverage: from 0 so far outside to 1 so far
/// inside, in parts of the em. So letters stay crisp at every scale, and outlines cost nothing.
constexpr float glyphOutside = .18f, glyphInside = .04f;
/// Texels of one em, and of one side of such a texture.
constexpr int glyphEm = 80, glyphPageSize = 2048;

/// The quads of one widget, four corners each: lower left, lower right, upper right, upper left.
struct Shape {
    enum class Kind : uint8_t { Picture, Glyph };
    /// Quads that follow each other with the same texture.
    struct Run {
        TexturePtr texture;  ///< none: plain colour
        Kind kind = Kind::Picture;
        int firstVertex = 0, vertexCount = 0;
    };
    std::vector<Vertex> vertices;
    std::vector<Run> runs;

    void Clear() {
        vertices.clear();
        runs.clear();
    }
    /// Room for one more quad. The pointer holds until the next call.
    Vertex* AddQuad(const TexturePtr& texture, Kind kind = Kind::Picture);
    /// `place` counts upwards, `uv` downwards as the rows of a picture.
    void AddRect(Rect place, Rect uv, Color color, const TexturePtr& texture, Kind kind = Kind::Picture);
};

}  // namespace engine
