/*
 * Manages framebuffers to draw into: Target with a plain texture, SampledTarget with several
 * samples per pixel. Fit() does nothing while the size is unchanged, otherwise it releases the old
 * objects and creates new ones. CopyArea() moves pixels between framebuffers and merges the
 * samples if the source has several. A Fit() that creates something leaves the new framebuffer
 * bound, one that returns early binds nothing.
 */
#include "engine/render/target.h"

#include "engine/render/graphics_card.h"
#include "engine/render/texture_upload.h"

#include <GLES3/gl31.h>
#include <SDL_video.h>

#include <algorithm>
#include <utility>

namespace engine {

void Target::Release() {
    if (frame && SDL_GL_GetCurrentContext()) {
        glDeleteFramebuffers(1, &frame);
        glDeleteTextures(1, &texture);
    }
    // The names are forgotten even without a context, so a later Fit() starts afresh and a second
    // Release() does nothing.
    frame = texture = 0;
    whole = {};
}

bool Target::Fit(int width, int height, bool nowGathers) {
    const Area wanted{0, 0, width, height};
    if (frame && whole == wanted && gathers == nowGathers) return false;
    Release();
    whole = wanted;
    gathers = nowGathers;
    GLint others = 0;  // the bound texture, with which the caller may be about to draw
    glGetIntegerv(GL_TEXTURE_BINDING_2D, &others);
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    // Merging samples requires the same format on both sides, and SampledTarget uses GL_RGBA8.
    // Otherwise AllocateTexture() decides about the format.
    if (gathers)
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    else
        AllocateTexture(0, width, height);
    // The texture has no mipmaps, which the default filter would need.
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_NEAREST);
    glBindTexture(GL_TEXTURE_2D, uint32_t(others));
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    return true;
}

void SampledTarget::Release() {
    if (frame && SDL_GL_GetCurrentContext()) {
        const uint32_t buffers[] = {colors, depths};
        glDeleteFramebuffers(1, &frame);
        glDeleteRenderbuffers(2, buffers);
        glDeleteTextures(1, &texture);
    }
    // `colors` must become 0, because the next Fit() may create a texture in its place, and
    // Release() would then delete an outdated name. `depths` is replaced by every new Fit(), and
    // `whole` counts only while `frame` is set.
    frame = texture = colors = 0;
}

void SampledTarget::Fit(int width, int height) {
    constexpr int best = 4;  // shaders read this many samples
    const Area wanted{0, 0, width, height};
    if (frame && whole == wanted) return;
    Release();
    whole = wanted;
    GLint most = 0;
    glGetIntegerv(GL_MAX_SAMPLES, &most);
    // All attachments of a framebuffer need the same number of samples, so colours and depths
    // share this one.
    const int samples = std::min(most, best);
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    const auto attach = [&](uint32_t& buffer, GLenum format, GLenum place) {
        glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    };
    // Shaders that read samples expect exactly four. With fewer, or with a graphics card, a
    // renderbuffer is enough and Texture() returns 0.
    if (HasGraphicsCard() || samples < best) {
        attach(colors, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    } else {
        glGenTextures(1, &texture);
        glBindTexture(GL_TEXTURE_2D_MULTISAMPLE, texture);
        // The last argument fixes the sample positions, which OpenGL ES demands when a texture and
        // a renderbuffer share a framebuffer.
        glTexStorage2DMultisample(GL_TEXTURE_2D_MULTISAMPLE, samples, GL_RGBA8, width, height, true);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D_MULTISAMPLE, texture, 0);
    }
    attach(depths, GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL_ATTACHMENT);
}

// Source and destination are the same rectangle, as merging samples allows neither scaling nor
// shifting. Afterwards the scissor stays off, and reading and drawing stay bound to different
// framebuffers.
void CopyArea(const Area& area, uint32_t from, uint32_t to) {
    glDisable(GL_SCISSOR_TEST);  // the scissor also clips copies, and drivers copy fast only without it
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(area.left, area.bottom, area.right, area.top, area.left, area.bottom, area.right, area.top,
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

}  // namespace engine
