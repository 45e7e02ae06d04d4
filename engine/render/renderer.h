#pragma once
#include "engine/core/session.h"
#include "engine/render/png.h"

#include <cstdint>
#include <string>

namespace engine {

/// Draws the scene into the window, or without a display into a picture of the same size.
class Renderer : public Single<Renderer> {
public:
    Renderer();
    ~Renderer();

    /// Everything that the cameras see, back to front: scenes, canvases by sorting layer and order.
    void DrawFrame();

    /// The last frame drawn.
    Pixels Screenshot() const;
    bool SaveScreenshot(const std::string& path) const;

    struct Figures {
        int drawCalls = 0, vertices = 0, rebuiltWidgets = 0;
        double submitSeconds = 0;
    };
    const Figures& LastFrame() const { return figures; }

private:
    Figures figures;
};

}  // namespace engine
