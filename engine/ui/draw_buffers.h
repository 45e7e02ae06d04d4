#pragma once
#include "engine/ui/draw_list.h"

#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// What the graphics card reads to draw widgets: the corners of their quads, and clip rectangle and alpha of each
/// enclosure. It is sent only when it has changed.
class DrawBuffers {
public:
    struct Corner {
        Vec3 position;
        Vec2 uv;
        uint32_t color, edge;
        Vec2 widths;  ///< of glyphs; for pictures with a material their place in the widget
        uint16_t enclosure, marks;
    };
    /// Shaders see the enclosures page by page.
    static constexpr int enclosuresPerPage = 512;

    DrawBuffers() = default;
    ~DrawBuffers();

    /// Four for each quad. Whoever changes them says so.
    std::vector<Corner> corners;
    void MarkCornersChanged() { areCornersNew = true; }
    /// False when they clip and fade as in the last frame.
    bool SetEnclosures(std::span<const DrawList::Enclosure> enclosures);

    /// What has changed.
    void Send();

    void Use() const;
    void UseEnclosures(int page) const;
    static void DrawQuads(int firstCorner, int cornerCount);

private:
    void Create();
    void SendIndices();

    std::vector<Vec4> enclosureData;
    bool areCornersNew = false, areEnclosuresNew = false;
    uint32_t arrays = 0, cornerBuffer = 0, indexBuffer = 0, enclosureBuffer = 0;
    int indexedQuads = 0;
};

}  // namespace engine
