#pragma once
#include <cstdint>

struct ImDrawData;

namespace engine {

/// Draws what Dear ImGui has laid out over the finished frame, with the same OpenGL ES 3 as everything else.
class OverlayDrawing {
public:
    OverlayDrawing();
    ~OverlayDrawing();
    OverlayDrawing(const OverlayDrawing&) = delete;

    /// Draws the windows of Dear ImGui over the current frame. `scale`: frame pixels per window pixel.
    void Draw(const ImDrawData& data, float scale = 1);

private:
    uint32_t program = 0, font = 0, corners = 0, indices = 0, format = 0;
    int screenPlace = -1;
};

}  // namespace engine
