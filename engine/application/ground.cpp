#include "engine/application/ground.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>

namespace engine {

void Ground::Release() {
    parts.clear();
    if (!frame || !SDL_GL_GetCurrentContext()) return;
    glDeleteFramebuffers(1, &frame);
    glDeleteRenderbuffers(1, &colors);
    frame = colors = 0;
}

void Ground::Fit(const Area& whole, uint32_t newPicture) {
    picture = newPicture;
    if (frame && whole == size) return;
    Release();
    size = whole;
    glGenFramebuffers(1, &frame);
    glGenRenderbuffers(1, &colors);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glBindRenderbuffer(GL_RENDERBUFFER, colors);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_RGBA8, size.right, size.top);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, colors);
    glBindFramebuffer(GL_FRAMEBUFFER, picture);
}

void Ground::Copy(const Area& place, uint32_t from, uint32_t to) const {
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(place.left, place.bottom, place.right, place.top, place.left, place.bottom, place.right,
                      place.top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, picture);
}

Ground::Height Ground::Lay(const Area& place, Height most) {
    std::erase_if(parts, [&](const Part& part) { return part.height > most && part.place.Meets(place); });
    const auto part =
        std::ranges::find_if(parts, [&](const Part& each) { return each.place.With(place) == each.place; });
    if (part == parts.end()) return {};
    Copy(place, frame, picture);
    return part->height;
}

void Ground::Keep(const Area& place, Height height) {
    std::erase_if(parts, [&](const Part& part) { return part.height != height && part.place.Meets(place); });
    Copy(place, picture, frame);
    parts.push_back({place, height});
}

}  // namespace engine
