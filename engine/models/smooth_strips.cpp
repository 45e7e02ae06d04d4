#include "engine/models/smooth_strips.h"

#include <GLES3/gl3.h>

namespace engine {

void SmoothStrips::Release() {
    width = 0;
    samples.Release();
    gathered.Release();
}

void SmoothStrips::Begin(int leastWidth) {
    placed.clear();
    left = bottom = top = 0;
    width = std::max(width, leastWidth);
    gathered.Fit(width, rows, true);
    samples.Fit(width, rows);
    glBindFramebuffer(GL_FRAMEBUFFER, samples.Frame());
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
    CopyArea({0, 0, width, top}, samples.Frame(), gathered.Frame());
    glBindFramebuffer(GL_READ_FRAMEBUFFER, gathered.Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, into);
    for (const Placed& each : placed) {
        const Area& to = each.strip;
        glBlitFramebuffer(each.left, each.bottom, each.left + to.right - to.left, each.bottom + to.top - to.bottom,
                          to.left, to.bottom, to.right, to.top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    }
}

}  // namespace engine
