#pragma once
#include "engine/ui/draw_list.h"

#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// The data from which the graphics card draws widgets: the corners of their quads, and the clip rectangle and alpha of
/// each clip scope. It is sent only when it has changed.
class DrawBuffers {
public:
    struct Corner {
        Vec3 position;
        Vec2 uv;
        uint32_t color, edge;
        Vec2 widths;  ///< glyphs: thickness and outline; images with a material: position in the widget
        uint16_t clipScope, marks;
    };
    /// Shaders can access the data of only this many masks and alpha groups at a time.
    static constexpr int clipScopesPerPage = 512;

    DrawBuffers() = default;
    ~DrawBuffers();

    /// The corners of all quads, four for each. Call MarkCornersChanged() after changing them.
    std::vector<Corner> corners;
    void MarkCornersChanged() { areCornersNew = true; }
    /// Sets the clip rectangles and alphas for this frame. Returns false if they are the same as in the last one.
    bool SetClipScopes(std::span<const DrawList::ClipScope> clipScopes);

    /// Sends the data that has changed to the graphics card.
    void Send();

    void Use() const;
    void UseClipScopes(int page) const;
    static void DrawQuads(int firstCorner, int cornerCount);

private:
    void Create();
    void SendIndices();

    std::vector<Vec4> clipScopeData;
    bool areCornersNew = false, areClipScopesNew = false;
    uint32_t arrays = 0, cornerBuffer = 0, indexBuffer = 0, clipScopeBuffer = 0;
    int indexedQuads = 0;
};

}  // namespace engine
