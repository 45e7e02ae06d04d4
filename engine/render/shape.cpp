/*
 * Appends quads to a widget's shape and groups neighbours with the same texture and kind into
 * runs.
 */
#include "engine/render/shape.h"

namespace engine {

Vertex* Shape::AddQuad(const TexturePtr& texture, Kind kind) {
    // Only the last run can grow, which keeps the drawing order: textures A, B, A give three runs.
    if (runs.empty() || runs.back().texture != texture || runs.back().kind != kind)
        runs.push_back({texture, kind, int(vertices.size()), 0});
    runs.back().vertexCount += 4;
    vertices.resize(vertices.size() + 4);
    return &vertices[vertices.size() - 4];
}

void Shape::AddRect(Rect place, Rect uv, Color color, const TexturePtr& texture, Kind kind) {
    Vertex* corners = AddQuad(texture, kind);
    const uint32_t packed = color.Packed();
    constexpr Vec2 shares[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
    for (int i = 0; i < 4; ++i) {
        corners[i].position = Vec3(place.At(shares[i]), 0);
        // Positions go up and texture rows go down, so the lower left corner, with shares (0, 0),
        // takes the point (0, 1) of `uv`.
        corners[i].uv = uv.At({shares[i].x, 1 - shares[i].y});
        corners[i].color = packed;
    }
}

}  // namespace engine
