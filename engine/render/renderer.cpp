/*
 * Draws each frame into an offscreen framebuffer, from which Show() copies it to the window and
 * Screenshot() reads it back. DrawFrame() creates that framebuffer on first use and adapts it to
 * the window's size, so the other two have nothing to work on before it has run. `width` and
 * `height` describe the drawn picture, which can differ from the window until the next frame.
 */
#include "engine/render/renderer.h"

#include "engine/core/clock.h"
#include "engine/platform/window.h"
#include "engine/ui/canvas_drawing.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <chrono>
#include <cmath>

namespace engine {

Renderer::~Renderer() {
    // Without a current context there is nothing on which these calls could work.
    if (!target || !SDL_GL_GetCurrentContext()) return;
    glDeleteFramebuffers(1, &target);
    const uint32_t buffers[] = {colors, depths};
    glDeleteRenderbuffers(2, buffers);
}

// The remainder is taken before the conversion to float, which near 3600 still resolves about a
// quarter of a millisecond. Time jumps back to 0 every hour: 3601 becomes 1.
float Renderer::Seconds() { return float(std::fmod(Clock::SteadyTime(), 3600)); }

void Renderer::FitTarget() {
    const Window& window = Window::Instance();
    if (!target) {
        glGenFramebuffers(1, &target);
        glGenRenderbuffers(1, &colors);
        glGenRenderbuffers(1, &depths);
    }
    // Comes before the early return, because DrawFrame() relies on the target being bound even if
    // its size is unchanged.
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    if (width == window.Width() && height == window.Height()) return;
    width = window.Width();
    height = window.Height();
    glBindRenderbuffer(GL_RENDERBUFFER, colors);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_RGBA8, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, colors);
    glBindRenderbuffer(GL_RENDERBUFFER, depths);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depths);
}

void Renderer::DrawFrame() {
    if (!Window::Instance().IsOpen()) return;
    const auto start = std::chrono::steady_clock::now();
    figures = {};
    FitTarget();
    CanvasDrawing& drawing = CanvasDrawing::Instance();
    drawing.Prepare(figures);

    glViewport(0, 0, width, height);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    for (const Camera* camera : Camera::ByDepth()) {
        const Color& fresh = camera->background;
        // Colours are premultiplied, so an orange of (1, .5, 0) at alpha .5 clears to (.5, .25, 0,
        // .5).
        glClearColor(fresh.r * fresh.a, fresh.g * fresh.a, fresh.b * fresh.a, fresh.a);
        // Depth and stencil are cleared for every camera, so that a later one draws over earlier
        // ones whatever their depths. The colours stay unless the camera clears them.
        glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT | (camera->clears ? GL_COLOR_BUFFER_BIT : 0));
        drawing.Draw(*camera, figures);
    }
    // Measures how long the processor took to issue the commands. The graphics card may still be
    // drawing.
    figures.submitSeconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void Renderer::Show() {
    Window& window = Window::Instance();
    if (!target || window.IsHidden()) return;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, target);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    // If the window was resized after the last DrawFrame(), this stretches the old picture to the
    // new size.
    glBlitFramebuffer(0, 0, width, height, 0, 0, window.Width(), window.Height(), GL_COLOR_BUFFER_BIT, GL_NEAREST);
    window.Swap();
}

Pixels Renderer::Screenshot() const {
    Pixels picture{width, height, 4, std::vector<uint8_t>(size_t(width) * height * 4)};
    // Until the first frame the width and height are 0, so this picture is empty.
    if (!target) return picture;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, target);
    std::vector<uint8_t> rows(picture.data.size());
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    const size_t length = size_t(width) * 4;
    // OpenGL returns the bottom row first, Pixels wants the top row first. With 3 rows, row 0
    // comes from row 2.
    for (int row = 0; row < height; ++row)
        std::copy_n(&rows[(height - 1 - row) * length], length, &picture.data[row * length]);
    return picture;
}

bool Renderer::SaveScreenshot(const std::string& path) const { return SavePng(Screenshot(), path); }

}  // namespace engine
