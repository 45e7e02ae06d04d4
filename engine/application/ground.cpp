/*
 * Saves places of the drawn picture in an offscreen color buffer and copies them back later, so
 * that what lies below need not be drawn again. Fit() must run before Lay() and Keep(), because it
 * creates the buffer and notes which framebuffer to bind again after each copy. The list of parts
 * tells which places of the buffer are valid, and up to which height.
 */
#include "engine/application/ground.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>

namespace engine {

void Ground::Release() {
    parts.clear();
    // OpenGL calls need a current context. Without one, the list is emptied, but the names of the
    // buffers stay as they are.
    if (!frame || !SDL_GL_GetCurrentContext()) return;
    glDeleteFramebuffers(1, &frame);
    glDeleteRenderbuffers(1, &colors);
    frame = colors = 0;
}

void Ground::Fit(const Area& whole, uint32_t newPicture) {
    picture = newPicture;
    ++frames;
    if (frame && whole == size) return;
    // New storage has undefined content, so the list of places must be cleared together with the
    // old buffers.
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
    // The scissor test would clip the blit as well. It stays off afterwards, so code that draws
    // within a place has to enable it again.
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(place.left, place.bottom, place.right, place.top, place.left, place.bottom, place.right,
                      place.top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, picture);
}

Ground::Height Ground::Lay(const Area& place, Height most) {
    // Whatever reaches above the limit is dropped first, so the search below can only find ground
    // that is low enough.
    std::erase_if(parts, [&](const Part& part) { return part.height > most && part.place.Meets(place); });
    const auto part =
        std::ranges::find_if(parts, [&](const Part& each) { return each.place.With(place) == each.place; });
    if (part == parts.end()) return {};
    if (part->place.Size() < 2 * place.Size()) part->lastUse = frames;
    Copy(place, frame, picture);
    return part->height;
}

void Ground::Keep(const Area& place, Height height) {
    const auto isOther = [&](const Part& part) { return part.height != height && part.place.Meets(place); };
    // Something small doesn't take away the ground of something large that moves around it.
    constexpr int fewFrames = 10;
    const auto isNeeded = [&](const Part& part) {
        return isOther(part) && part.place.Size() > 2 * place.Size() && part.lastUse > frames - fewFrames;
    };
    // Nothing is stored in this case. The small place can try again in later frames, and succeeds
    // once the large one has gone unused for ten.
    if (std::ranges::any_of(parts, isNeeded)) return;
    std::erase_if(parts, isOther);
    Copy(place, picture, frame);
    parts.push_back({place, height, frames});
}

}  // namespace engine
