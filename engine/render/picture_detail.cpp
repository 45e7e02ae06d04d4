#include "engine/render/picture_detail.h"

#include "engine/render/shape.h"

#include <algorithm>
#include <array>
#include <limits>
#include <optional>
#include <span>

namespace engine {

namespace {
constexpr float unlimited = std::numeric_limits<float>::max();

/// Returns the corners of a quad in screen pixels, or nullopt if it lies off the screen.
std::optional<std::array<Vec2, 4>> OnScreen(const Vertex* quad, const Mat4& toView, Vec2 screen) {
    std::array<Vec2, 4> corners;
    Vec2 least(unlimited), most(-unlimited);
    for (int i = 0; i < 4; ++i) {
        const Vec4 seen = toView * Vec4(quad[i].position, 1);
        const float distance = std::max(seen.w, .001f);  // moves points behind the camera far off to the side
        corners[i] = (Vec2(seen) / distance * .5f + .5f) * screen;
        least = glm::min(least, corners[i]);
        most = glm::max(most, corners[i]);
    }
    // A quad that only touches the edge may overlap it by a rounding error, hence the margin of one pixel.
    const bool isBeside = least.x > screen.x - 1 || least.y > screen.y - 1 || most.x < 1 || most.y < 1;
    return isBeside ? std::nullopt : std::optional(corners);
}

/// Returns screen pixels per texel along the side that is stretched least, as the graphics card does to choose a
/// mipmap. Returns nullopt if no quad is visible.
std::optional<float> PixelsPerTexel(std::span<const Vertex> quads, Vec2 texels, const Mat4& toView, Vec2 screen) {
    std::optional<float> least;
    for (size_t first = 0; first < quads.size(); first += 4) {
        const Vertex* quad = &quads[first];
        const auto corners = OnScreen(quad, toView, screen);
        if (!corners) continue;
        for (const int next : {1, 3}) {
            const float pixels = glm::distance((*corners)[next], (*corners)[0]);
            const float length = glm::length((quad[next].uv - quad[0].uv) * texels);
            if (pixels > 0 && length > 0) least = std::min(least.value_or(unlimited), pixels / length);
        }
    }
    return least;
}
}  // namespace

float ScaleOfDesign(Vec2 screen) { return std::min(screen.x / 1080, screen.y / 1920); }

bool LoadVisibleTextures(const Shape& shape, const Mat4& toView, Vec2 screen) {
    bool isShrunk = false;
    for (const Shape::Run& run : shape.runs) {
        if (!run.texture || run.kind == Shape::Kind::Glyph) continue;
        const std::span quads(&shape.vertices[run.firstVertex], run.vertexCount);
        const Vec2 texels(run.texture->Width(), run.texture->Height());
        const auto scale = PixelsPerTexel(quads, texels, toView, screen);
        if (!scale) continue;
        run.texture->Fetch(std::min(*scale, ScaleOfDesign(screen)));
        isShrunk |= *scale < run.texture->Detail() * Texture::largestScaleOfHalf;
    }
    return isShrunk;
}

}  // namespace engine
