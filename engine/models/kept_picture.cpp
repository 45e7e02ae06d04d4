/*
 * Keeps a rendered image in an OpenGL framebuffer, so that later frames only need to redraw its
 * outdated areas. Fit() creates the image and marks all of it as outdated; SetView() and
 * SetSight() then compare the new state with the kept one and add areas. If the view has merely
 * shifted, the old pixels are copied to a second framebuffer at their new place, and only the
 * uncovered strips become outdated. The two framebuffers swap roles with each shift.
 */
#include "engine/models/kept_picture.h"

#include "engine/render/texture_upload.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <cmath>
#include <utility>

namespace engine {

void KeptPicture::Release() {
    // Without a current context the names can't be deleted, so nothing is called then. Names that
    // are still 0, such as those of a spare that was never made, are ignored by OpenGL.
    if (!frame || !SDL_GL_GetCurrentContext()) return;
    const uint32_t frames[] = {frame, spareFrame}, textures[] = {texture, spareTexture};
    glDeleteFramebuffers(2, frames);
    glDeleteTextures(2, textures);
    glDeleteRenderbuffers(1, &depths);
    frame = texture = depths = spareFrame = spareTexture = 0;
}

void KeptPicture::Fit(Kind newKind, int newWidth, int newHeight) {
    if (frame && width == newWidth && height == newHeight) return;
    Release();
    kind = newKind;
    width = newWidth;
    height = newHeight;
    if (kind == Kind::Colors) {
        glGenRenderbuffers(1, &depths);
        glBindRenderbuffer(GL_RENDERBUFFER, depths);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width, height);
    }
    // The depth buffer must exist by now, because MakeFrame() attaches it to a colour image.
    MakeFrame();
    isBlank = true;
    InvalidateAll();
}

// Both framebuffers share one depth buffer, because all drawing starts by clearing it.
void KeptPicture::MakeFrame() {
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    const bool hasColors = kind == Kind::Colors;
    if (hasColors)
        AllocateTexture(0, width, height);
    else
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT16, width, height);
    const GLint filter = hasColors ? GL_NEAREST : GL_LINEAR;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
    if (hasColors) {
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depths);
    } else {
        // Lookups in this texture return the result of a depth comparison instead of the depth,
        // and the linear filter can blend several such results.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, texture, 0);
    }
}

void KeptPicture::Bind(uint32_t target) const { glBindFramebuffer(target, frame); }

void KeptPicture::Invalidate(Area area) {
    // AddArea merges areas that lie close together. That is cheaper, because models in both are drawn only once.
    AddArea(outdated, area.CutTo(Whole()));
}

void KeptPicture::InvalidateAll() {
    outdated = {Whole()};
    rough.Fit(width, height);
}

void KeptPicture::SetView(const Mat4& newView) {
    if (newView == view) return;
    // Two orthographic views of the same size and direction differ only by a shift.
    Mat4 way = newView;
    for (int i = 0; i < 3; ++i) way[i] -= view[i];
    const auto isNothing = [](Vec4 column) { return glm::dot(column, column) < 1e-12f; };
    // Clip space is 2 units wide, hence the half. In an image 800 pixels wide, a shift of .011 is
    // 4.4 pixels, of which 4 are moved.
    const Vec2 pixels = Vec2(newView[3] - view[3]) * .5f * Vec2(width, height);
    const Vec2 whole = glm::round(pixels);
    view = newView;
    if (!IsParallel(newView) || !isNothing(way[0]) || !isNothing(way[1]) || !isNothing(way[2]) ||
        std::abs(whole.x) >= float(width) || std::abs(whole.y) >= float(height))
        return InvalidateAll();
    // The image is shifted by whole pixels, so it is up to half a pixel away from its exact place.
    view[3] -= Vec4((pixels - whole) * 2.f / Vec2(width, height), 0, 0);
    // The view now describes what the image really shows: in the example above, it is set back by
    // .4 pixels or .001. The next shift is measured from there, so rounding errors don't add up,
    // and an unchanged camera leads to a shift of 0.
    if (whole != Vec2(0)) Shift(int(whole.x), int(whole.y));
}

void KeptPicture::SetSight(uint32_t newLayers, Color newBackground) {
    if (newLayers == layers && newBackground == background) return;
    layers = newLayers;
    background = newBackground;
    InvalidateAll();
}

void KeptPicture::Shift(int x, int y) {
    // The current image becomes the source and the spare one the target, because the source and
    // target areas overlap. Before the first shift there is no spare, so it is made here.
    std::swap(frame, spareFrame);
    std::swap(texture, spareTexture);
    if (!frame) MakeFrame();
    // The list is emptied first, since its areas refer to the old positions. They are added again
    // below, moved along with the pixels.
    const std::vector<Area> oldOutdated = std::exchange(outdated, {});
    glBindFramebuffer(GL_READ_FRAMEBUFFER, spareFrame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
    // With a width of 100 and x = 10, the columns 0 to 90 move to 10 to 100. The strip from 0 to
    // 10 is then outdated, and the one on the right is empty.
    const Area from = Whole().CutTo(Whole().Moved(-x, -y)), to = from.Moved(x, y);
    glBlitFramebuffer(from.left, from.bottom, from.right, from.top, to.left, to.bottom, to.right, to.top,
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
    for (const Area& each : oldOutdated) Invalidate(each.Moved(x, y));
    rough.Shift(x, y);
    Invalidate({0, 0, to.left, height});
    Invalidate({to.right, 0, width, height});
    // The side strips already cover the corners, so these two only span the width between them.
    Invalidate({to.left, 0, to.right, to.bottom});
    Invalidate({to.left, to.top, to.right, height});
}

}  // namespace engine
