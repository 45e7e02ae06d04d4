#pragma once
#include "engine/core/session.h"
#include "engine/render/png.h"

#include <cstdint>
#include <string>

namespace engine {

/// Draws the scene into a picture as large as the window, with and without a display.
class Renderer : public Single<Renderer> {
public:
    Renderer() = default;
    ~Renderer();

    /// Everything that the cameras see, back to front: scenes, canvases by sorting layer and order. Debug windows may
    /// then draw on top.
    void DrawFrame();
    /// Puts the picture into the window.
    void Show();

    /// The last frame drawn.
    Pixels Screenshot() const;
    bool SaveScreenshot(const std::string& path) const;

    struct Figures {
        int drawCalls = 0, vertices = 0, rebuiltWidgets = 0;
        double submitSeconds = 0;
    };
    const Figures& LastFrame() const { return figures; }

    /// Steady time for shaders that move by themselves, short enough for their numbers.
    static float Seconds();

private:
    void FitTarget();

    Figures figures;
    uint32_t target = 0, colors = 0, depths = 0;
    int width = 0, height = 0;
};

}  // namespace engine
