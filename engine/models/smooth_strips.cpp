#include "engine/models/smooth_strips.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

namespace engine {

namespace {
constexpr int samples = 4;
}

void SmoothStrips::Release() {
    width = 0;
    if (!frame || !SDL_GL_GetCurrentContext()) return;
    const uint32_t frames[] = {frame, plainFrame}, buffers[] = {colors, depths, plainColors};
    glDeleteFramebuffers(2, frames);
    glDeleteRenderbuffers(3, buffers);
    frame = 0;
}

void SmoothStrips::Fit(int newWidth) {
    if (newWidth <= width) return;
    Release();
    width = newWidth;
    const auto attach = [&](uint32_t& buffer, int count, GLenum format, GLenum place) {
        glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, count, format, width, rows);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    };
    glGenFramebuffers(1, &plainFrame);
    glBindFramebuffer(GL_FRAMEBUFFER, plainFrame);
    attach(plainColors, 0, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    attach(colors, samples, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    attach(depths, samples, GL_DEPTH_COMPONENT24, GL_DEPTH_ATTACHMENT);
}

void SmoothStrips::Begin(Area strip, Area whole) {
    Fit(strip.right - strip.left);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glViewport(-strip.left, -strip.bottom, whole.right, whole.top);
    glEnable(GL_SCISSOR_TEST);
    glScissor(0, 0, strip.right - strip.left, strip.top - strip.bottom);
}

void SmoothStrips::Bring(Area strip, uint32_t into) const {
    const int wide = strip.right - strip.left, high = strip.top - strip.bottom;
    glDisable(GL_SCISSOR_TEST);  // it cuts copies too
    const auto copy = [&](uint32_t from, uint32_t to, int left, int bottom) {
        glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
        glBlitFramebuffer(0, 0, wide, high, left, bottom, left + wide, bottom + high, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    };
    copy(frame, plainFrame, 0, 0);
    copy(plainFrame, into, strip.left, strip.bottom);
}

}  // namespace engine
