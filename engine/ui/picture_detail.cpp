/*
 * Compares how large each picture of a shape appears in the window with the texels it has, and
 * turns halved textures into whole ones where the half would look coarse. ShowInDetail works out
 * once how units of the object become pixels, and PixelsPerTexel applies that to the quads of each
 * run.
 */
#include "engine/ui/picture_detail.h"

#include "engine/render/shape.h"
#include "engine/scene/object.h"
#include "engine/ui/canvas.h"

#include <algorithm>
#include <limits>

namespace engine {

namespace {
bool MayBeTooCoarse(const Shape::Run& run) {
    return run.texture && run.texture->IsHalf() && run.kind == Shape::Kind::Picture;
}

/// Pixels of the window for one texel, along the side that is stretched least: the graphics card chooses by that, too.
float PixelsPerTexel(const Shape& shape, const Shape::Run& run, const glm::mat2& pixelsPerUnit) {
    const Vec2 whole(run.texture->Width(), run.texture->Height());
    float least = std::numeric_limits<float>::max();
    // Four vertices make a quad, and vertices 1 and 3 are the neighbours of vertex 0, so both
    // directions get measured. An edge of 80 pixels across 100 texels gives .8, which is above the
    // limit of .6.
    for (int first = run.firstVertex; first < run.firstVertex + run.vertexCount; first += 4) {
        const Vertex& corner = shape.vertices[first];
        for (const Vertex& next : {shape.vertices[first + 1], shape.vertices[first + 3]}) {
            const float pixels = glm::length(pixelsPerUnit * Vec2(next.position - corner.position));
            const float texels = glm::length((next.uv - corner.uv) * whole);
            if (pixels > 0 && texels > 0) least = std::min(least, pixels / texels);
        }
    }
    // Without a measurable edge the result is 0, so the texture stays as it is.
    return least == std::numeric_limits<float>::max() ? 0 : least;
}
}  // namespace

void ShowInDetail(const Object& object, const Shape& shape) {
    if (std::ranges::none_of(shape.runs, MayBeTooCoarse)) return;
    constexpr float far = 100;  // units; keeps the numbers exact
    // Subtracting the origin removes the translation and leaves the two columns of a linear map.
    const Vec2 origin = Canvas::ToScreen(object);
    const glm::mat2 pixelsPerUnit((Canvas::ToScreen(object, {far, 0}) - origin) / far,
                                  (Canvas::ToScreen(object, {0, far}) - origin) / far);
    for (const Shape::Run& run : shape.runs)
        if (MayBeTooCoarse(run) && PixelsPerTexel(shape, run, pixelsPerUnit) > largestScaleOfHalves)
            run.texture->BecomeWhole();
}

}  // namespace engine
