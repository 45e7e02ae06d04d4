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

void SmoothStrips::Begin(int leastWidth) {
    placed.clear();
    left = bottom = top = 0;
    if (leastWidth <= width) return glBindFramebuffer(GL_FRAMEBUFFER, frame);
    Release();
    width = leastWidth;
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

bool SmoothStrips::HasRoom(Area strip) {
    if (left + strip.right - strip.left > width) {
        left = 0;
        bottom = top;
    }
    return bottom + strip.top - strip.bottom <= rows;
}

void SmoothStrips::Place(Area strip, Area whole) {
    const int wide = strip.right - strip.left, high = strip.top - strip.bottom;
    glViewport(left - strip.left, bottom - strip.bottom, whole.right, whole.top);
    glEnable(GL_SCISSOR_TEST);
    glScissor(left, bottom, wide, high);
    placed.push_back({strip, left, bottom});
    left += wide;
    top = std::max(top, bottom + high);
}

void SmoothStrips::Bring(uint32_t into) {
    if (placed.empty()) return;
    glDisable(GL_SCISSOR_TEST);  // it cuts copies too
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, plainFrame);
    glBlitFramebuffer(0, 0, width, top, 0, 0, width, top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, plainFrame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, into);
    for (const Placed& each : placed) {
        const Area& to = each.strip;
        glBlitFramebuffer(each.left, each.bottom, each.left + to.right - to.left, each.bottom + to.top - to.bottom,
                          to.left, to.bottom, to.right, to.top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    }
}

}  // namespace engine
