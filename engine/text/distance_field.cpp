/*
 * Turns the outline of a glyph into an image of distances from its contour. DrawDistances() lets
 * HarfBuzz pass the contour to an Outline, which splits curves into straight segments in texels,
 * and adds these to a Field. The field keeps the smallest squared distance for each texel and the
 * places where rows cross the contour; ToPixels() combines both into bytes. Segments must be moved
 * inside the field before Add(), because AddWinding() doesn't check its edges.
 */
#include "engine/text/distance_field.h"

#include "engine/render/shape.h"

#include <hb.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <vector>

namespace engine {

namespace {
constexpr float reach = glyphOutside * glyphEm;  ///< in texels; larger distances don't matter

struct Segment {
    Vec2 from, to;
};

/// Collects the contour of a glyph as straight pieces, in texels.
struct Outline {
    float scale;  ///< from font units
    Vec2 pen{0};
    std::vector<Segment> segments;

    void MoveTo(Vec2 to) { pen = to * scale; }
    void LineTo(Vec2 to) { AddPiece(to * scale); }
    // Raises the curve to a cubic one, whose inner points lie two thirds of the way to b: 0, 3, 6
    // becomes 0, 2, 4, 6. The pen goes back to font units, because CubicTo() scales its arguments.
    void QuadraticTo(Vec2 b, Vec2 c) { CubicTo(glm::mix(pen / scale, b, 2 / 3.f), glm::mix(c, b, 2 / 3.f), c); }
    void CubicTo(Vec2 b, Vec2 c, Vec2 d) {
        const Vec2 from = pen;
        b *= scale, c *= scale, d *= scale;
        const float bend = std::max(glm::length(from - 2.f * b + c), glm::length(b - 2.f * c + d)) * .75f;
        // The bend limits how far the curve strays from a single line, and the error falls with
        // the square of the number of pieces. A bend of .6 needs 4 pieces to stay within .05
        // texels; above 12.8, the limit of 16 pieces takes over.
        const int pieces = std::clamp(int(std::ceil(std::sqrt(bend / .05f))), 1, 16);
        for (int i = 1; i <= pieces; ++i) {
            const float t = float(i) / pieces;
            const Vec2 middle = glm::mix(b, c, t);
            AddPiece(glm::mix(glm::mix(glm::mix(from, b, t), middle, t), glm::mix(middle, glm::mix(c, d, t), t), t));
        }
    }

private:
    void AddPiece(Vec2 to) {
        // Add() divides by the squared length, so empty pieces are left out.
        if (to != pen) segments.push_back({pen, to});
        pen = to;
    }
};

/// Passes the contour of a glyph from the library to an Outline.
hb_draw_funcs_t* OutlineReader() {
    static hb_draw_funcs_t* const reader = [] {
        using Funcs = hb_draw_funcs_t;
        using State = hb_draw_state_t;
        Funcs* made = hb_draw_funcs_create();
        hb_draw_funcs_set_move_to_func(
            made, [](Funcs*, void* to, State*, float x, float y, void*) { static_cast<Outline*>(to)->MoveTo({x, y}); },
            nullptr, nullptr);
        hb_draw_funcs_set_line_to_func(
            made, [](Funcs*, void* to, State*, float x, float y, void*) { static_cast<Outline*>(to)->LineTo({x, y}); },
            nullptr, nullptr);
        hb_draw_funcs_set_quadratic_to_func(
            made,
            [](Funcs*, void* to, State*, float bx, float by, float x, float y, void*) {
                static_cast<Outline*>(to)->QuadraticTo({bx, by}, {x, y});
            },
            nullptr, nullptr);
        hb_draw_funcs_set_cubic_to_func(
            made,
            [](Funcs*, void* to, State*, float bx, float by, float cx, float cy, float x, float y, void*) {
                static_cast<Outline*>(to)->CubicTo({bx, by}, {cx, cy}, {x, y});
            },
            nullptr, nullptr);
        hb_draw_funcs_make_immutable(made);
        return made;
    }();
    return reader;
}

/// Distances and winding numbers at the centres of all texels, lowest row first.
class Field {
public:
    Field(int width, int height) : width(width), height(height) {
        // The starting value is the largest distance kept: texels outside the glyph that no
        // segment comes near become 0 in the image.
        squares.assign(size_t(width) * height, reach * reach);
        windings.assign(size_t(width) * height, 0);
    }

    void Add(Segment segment) {
        AddWinding(segment);
        const Vec2 along = segment.to - segment.from;
        const float inverse = 1 / glm::dot(along, along);
        const Vec2 low = glm::min(segment.from, segment.to) - reach, high = glm::max(segment.from, segment.to) + reach;
        const int left = std::max(0, int(low.x)), right = std::min(width, int(high.x) + 1);
        for (int y = std::max(0, int(low.y)); y < std::min(height, int(high.y) + 1); ++y) {
            float* row = &squares[size_t(y) * width];
            const float dy = y + .5f - segment.from.y;
            for (int x = left; x < right; ++x) {
                const float dx = x + .5f - segment.from.x;
                // Nearest point of the segment, as a share of its length: from (0, 0) to (4, 0),
                // the centre (1.5, 2.5) gets .375 and the squared distance 6.25.
                const float share = std::clamp((dx * along.x + dy * along.y) * inverse, 0.f, 1.f);
                const float ex = dx - share * along.x, ey = dy - share * along.y;
                row[x] = std::min(row[x], ex * ex + ey * ey);
            }
        }
    }

    /// Top row first.
    Pixels ToPixels() const {
        Pixels pixels{width, height, 1, std::vector<uint8_t>(squares.size())};
        for (int y = 0; y < height; ++y) {
            int winding = 0;
            for (int x = 0; x < width; ++x) {
                const size_t at = size_t(y) * width + x;
                // The sum of the crossings up to this texel; anything but 0 is inside, so
                // overlapping contours of the same direction stay filled.
                winding += windings[at];
                const float distance = std::sqrt(squares[at]) / glyphEm * (winding ? 1 : -1);
                const float value = (distance + glyphOutside) / (glyphOutside + glyphInside);
                pixels.data[size_t(height - 1 - y) * width + x] = uint8_t(std::lround(std::min(value, 1.f) * 255));
            }
        }
        return pixels;
    }

private:
    /// Records where the rows of texel centres cross the contour, and in which direction.
    void AddWinding(Segment segment) {
        const bool isUp = segment.to.y > segment.from.y;
        if (!isUp) std::swap(segment.from, segment.to);
        const Vec2 along = segment.to - segment.from;
        // The upper end is left out, so that a corner between two rising segments counts once:
        // from 1.2 to 3.5 the rows 1 and 2 are crossed. Horizontal segments cross none, which
        // avoids a division by zero.
        for (int y = int(std::ceil(segment.from.y - .5f)); y + .5f < segment.to.y; ++y) {
            const float x = segment.from.x + along.x * (y + .5f - segment.from.y) / along.y;
            // The first texel whose centre isn't left of the crossing: 2.3 gives 2.
            windings[size_t(y) * width + int(std::ceil(x - .5f))] += isUp ? 1 : -1;
        }
    }

    int width, height;
    std::vector<float> squares;
    std::vector<int> windings;
};
}  // namespace

DistanceField DrawDistances(hb_font_t* font, uint32_t glyph, float fontUnit) {
    Outline outline{.scale = fontUnit * glyphEm};
    hb_font_get_glyph_shape(font, glyph, OutlineReader(), &outline);
    if (outline.segments.empty()) return {};

    Vec2 low(std::numeric_limits<float>::max()), high(-low);
    for (const Segment& segment : outline.segments) {
        low = glm::min(low, glm::min(segment.from, segment.to));
        high = glm::max(high, glm::max(segment.from, segment.to));
    }
    // Rounds outwards to whole texels: with a reach of 4, 2.3 to 10.6 becomes -2 to 15.
    const Vec2 corner = glm::floor(low - reach), size = glm::ceil(high + reach) - corner;
    Field field(int(size.x), int(size.y));
    for (const Segment& segment : outline.segments) field.Add({segment.from - corner, segment.to - corner});
    return {field.ToPixels(), corner};
}

}  // namespace engine
