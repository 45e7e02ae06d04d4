#pragma once
#include "engine/ui/draw_list.h"

#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// The data from which the graphics card draws widgets: the corners of their quads, and the clip rectangle and alpha of
/// each enclosure. It is sent only when it has changed.
class DrawBuffers {
public:
    struct Corner {
        Vec3 position;
        Vec2 uv;
        uint32_t color, edge;
        Vec2 widths;  ///< of glyphs; for images with a material, the position in the widget
        uint16_t enclosure, marks;
    };
    /// Shaders can access only one page of enclosures at a time.
    static constexpr int enclosuresPerPage = 512;

    DrawBuffers() = default;
    ~DrawBuffers();

    /// Four for each quad. Call MarkCornersChanged() after changing them.
    std::vector<Corner> corners;
    void MarkCornersChanged() { areCornersNew = true; }
    /// Returns false if clip rectangles and alphas are the same as in the last frame.
    bool SetEnclosures(std::span<const DrawList::Enclosure> enclosures);

    /// Sends the data that has changed to the graphics card.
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
