#include "engine/text/distance_field.h"

#include "engine/render/shape.h"

#include <hb.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <memory>
#include <vector>

namespace engine {

namespace {
constexpr float reach = glyphOutside * glyphEm;  ///< further away nothing is drawn

struct Segment {
    Vec2 from, to;
};

/// Collects the outline of a glyph as straight pieces, in texels.
struct Outline {
    float scale;
    Vec2 pen{0};
    std::vector<Segment> segments;

    void LineTo(Vec2 to) {
        if (to != pen) segments.push_back({pen, to});
        pen = to;
    }
    /// `bend` is how far the curve strays from its chord at most, about.
    template <class Curve>
    void CurveTo(float bend, const Curve& curve) {
        const int steps = std::clamp(int(std::ceil(std::sqrt(bend / .05f))), 1, 16);
        for (int i = 1; i <= steps; ++i) LineTo(curve(float(i) / steps));
    }
};

hb_draw_funcs_t* OutlineReader() {
    using Point = Vec2;
    static const std::unique_ptr<hb_draw_funcs_t, decltype(&hb_draw_funcs_destroy)> reader = [] {
        hb_draw_funcs_t* made = hb_draw_funcs_create();
        hb_draw_funcs_set_move_to_func(
            made,
            [](hb_draw_funcs_t*, void* data, hb_draw_state_t*, float x, float y, void*) {
                Outline& outline = *static_cast<Outline*>(data);
                outline.pen = Point(x, y) * outline.scale;
            },
            nullptr, nullptr);
        hb_draw_funcs_set_line_to_func(
            made,
            [](hb_draw_funcs_t*, void* data, hb_draw_state_t*, float x, float y, void*) {
                Outline& outline = *static_cast<Outline*>(data);
                outline.LineTo(Point(x, y) * outline.scale);
            },
            nullptr, nullptr);
        hb_draw_funcs_set_quadratic_to_func(
            made,
            [](hb_draw_funcs_t*, void* data, hb_draw_state_t*, float bx, float by, float x, float y, void*) {
                Outline& outline = *static_cast<Outline*>(data);
                const Point a = outline.pen, b = Point(bx, by) * outline.scale, c = Point(x, y) * outline.scale;
                outline.CurveTo(glm::length(a - 2.f * b + c) / 4,
                                [=](float t) { return glm::mix(glm::mix(a, b, t), glm::mix(b, c, t), t); });
            },
            nullptr, nullptr);
        hb_draw_funcs_set_cubic_to_func(
            made,
            [](hb_draw_funcs_t*, void* data, hb_draw_state_t*, float bx, float by, float cx, float cy, float x, float y,
               void*) {
                Outline& outline = *static_cast<Outline*>(data);
                const Point a = outline.pen, b = Point(bx, by) * outline.scale, c = Point(cx, cy) * outline.scale,
                            d = Point(x, y) * outline.scale;
                outline.CurveTo(std::max(glm::length(a - 2.f * b + c), glm::length(b - 2.f * c + d)) * .75f,
                                [=](float t) {
                                    const Point ab = glm::mix(a, b, t), bc = glm::mix(b, c, t), cd = glm::mix(c, d, t);
                                    return glm::mix(glm::mix(ab, bc, t), glm::mix(bc, cd, t), t);
                                });
            },
            nullptr, nullptr);
        hb_draw_funcs_make_immutable(made);
        return std::unique_ptr<hb_draw_funcs_t, decltype(&hb_draw_funcs_destroy)>(made, &hb_draw_funcs_destroy);
    }();
    return reader.get();
}

/// Distances and windings for the middles of all texels, lowest row first.
class Field {
public:
    Field(int width, int height) : width(width), height(height) {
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
                winding += windings[at];
                const float distance = std::sqrt(squares[at]) / glyphEm * (winding ? 1 : -1);
                const float value = (distance + glyphOutside) / (glyphOutside + glyphInside);
                pixels.data[size_t(height - 1 - y) * width + x] = uint8_t(std::lround(std::min(value, 1.f) * 255));
            }
        }
        return pixels;
    }

private:
    /// Notes where the rows of texel middles cross the outline, and in which direction.
    void AddWinding(Segment segment) {
        const bool isUp = segment.to.y > segment.from.y;
        if (!isUp) std::swap(segment.from, segment.to);
        const Vec2 along = segment.to - segment.from;
        for (int y = int(std::ceil(segment.from.y - .5f)); y + .5f < segment.to.y; ++y) {
            const float x = segment.from.x + along.x * (y + .5f - segment.from.y) / along.y;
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
    const Vec2 corner = glm::floor(low - reach), size = glm::ceil(high + reach) - corner;
    Field field(int(size.x), int(size.y));
    for (const Segment& segment : outline.segments) field.Add({segment.from - corner, segment.to - corner});
    return {field.ToPixels(), corner};
}

}  // namespace engine
