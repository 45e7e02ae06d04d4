#include "engine/models/kept_picture.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <cmath>

namespace engine {

namespace {
bool IsParallel(const Mat4& view) { return view[0].w == 0 && view[1].w == 0 && view[2].w == 0; }
}  // namespace

Area Area::With(const Area& other) const {
    return {std::min(left, other.left), std::min(bottom, other.bottom), std::max(right, other.right),
            std::max(top, other.top)};
}

Area Area::CutTo(const Area& other) const {
    return {std::max(left, other.left), std::max(bottom, other.bottom), std::min(right, other.right),
            std::min(top, other.top)};
}

void KeptPicture::Release() {
    if (!frame || !SDL_GL_GetCurrentContext()) return;
    glDeleteFramebuffers(1, &frame);
    glDeleteTextures(1, &texture);
    glDeleteRenderbuffers(1, &depths);
    frame = texture = depths = 0;
}

bool KeptPicture::Fit(Kind newKind, int newWidth, int newHeight) {
    if (frame && width == newWidth && height == newHeight) return false;
    Release();
    kind = newKind;
    width = newWidth;
    height = newHeight;
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    const bool hasColors = kind == Kind::Colors;
    glTexStorage2D(GL_TEXTURE_2D, 1, hasColors ? GL_RGBA8 : GL_DEPTH_COMPONENT16, width, height);
    const GLint filter = hasColors ? GL_NEAREST : GL_LINEAR;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
    if (hasColors) {
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
        glGenRenderbuffers(1, &depths);
        glBindRenderbuffer(GL_RENDERBUFFER, depths);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depths);
    } else {
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, texture, 0);
    }
    SpoilAll();
    return true;
}

void KeptPicture::Bind(uint32_t target) const { glBindFramebuffer(target, frame); }

Area KeptPicture::PlaceOf(const Bounds& box) const {
    constexpr float air = 2;
    const Vec2 whole(width, height);
    Vec2 low(1e9f), high(-1e9f);
    if (IsParallel(view)) {
        const Vec3 half = (box.max - box.min) * .5f;
        const Vec2 middle(view * Vec4(box.min + half, 1));
        const Vec2 reach =
            glm::abs(Vec2(view[0])) * half.x + glm::abs(Vec2(view[1])) * half.y + glm::abs(Vec2(view[2])) * half.z;
        low = ((middle - reach) * .5f + .5f) * whole;
        high = ((middle + reach) * .5f + .5f) * whole;
    } else {
        for (int i = 0; i < 8; ++i) {
            const Vec4 point = view * Vec4(box.Corner(i), 1);
            if (point.w < 1e-3f) return Whole();  // beside or behind the camera
            const Vec2 pixel = (Vec2(point) / point.w * .5f + .5f) * whole;
            low = glm::min(low, pixel);
            high = glm::max(high, pixel);
        }
    }
    low = glm::clamp(low - air, Vec2(0), whole);
    high = glm::clamp(high + air, Vec2(0), whole);
    return {int(low.x), int(low.y), int(std::ceil(high.x)), int(std::ceil(high.y))};
}

void KeptPicture::Spoil(Area area) {
    area = area.CutTo(Whole());
    if (area.IsEmpty()) return;
    // Two that lie close are cheaper as one: what stands there is drawn once.
    for (size_t i = 0; i < spoilt.size();) {
        const Area both = area.With(spoilt[i]);
        if (both.Size() > area.Size() + spoilt[i].Size()) {
            ++i;
            continue;
        }
        area = both;
        spoilt.erase(spoilt.begin() + ptrdiff_t(i));
        i = 0;
    }
    spoilt.push_back(area);
}

void KeptPicture::SpoilAll() {
    spoilt = {Whole()};
    rough.clear();
}

void KeptPicture::SetView(const Mat4& newView) {
    if (newView == view) return;
    // Two parallel views of the same size and direction differ by a shift only.
    Mat4 way = newView;
    for (int i = 0; i < 3; ++i) way[i] -= view[i];
    const auto isNothing = [](Vec4 column) { return glm::dot(column, column) < 1e-12f; };
    const Vec2 pixels = Vec2(newView[3] - view[3]) * .5f * Vec2(width, height);
    const Vec2 whole = glm::round(pixels);
    view = newView;
    if (!IsParallel(newView) || !isNothing(way[0]) || !isNothing(way[1]) || !isNothing(way[2]) ||
        std::abs(whole.x) >= float(width) || std::abs(whole.y) >= float(height))
        return SpoilAll();
    // It stands on whole pixels, less than half a pixel from where it should.
    view[3] -= Vec4((pixels - whole) * 2.f / Vec2(width, height), 0, 0);
    if (whole != Vec2(0)) Shift(int(whole.x), int(whole.y));
}

void KeptPicture::SetSight(uint32_t newLayers, Color newBackground) {
    if (newLayers == layers && newBackground == background) return;
    layers = newLayers;
    background = newBackground;
    SpoilAll();
}

void KeptPicture::Shift(int x, int y) {
    const uint32_t oldFrame = frame, oldTexture = texture, oldDepths = depths;
    std::vector<Area> oldSpoilt = std::move(spoilt), oldRough = std::move(rough);
    frame = 0;
    Fit(kind, width, height);
    spoilt.clear();
    glBindFramebuffer(GL_READ_FRAMEBUFFER, oldFrame);
    const Area from = Whole().CutTo(Whole().Moved(-x, -y)), to = from.Moved(x, y);
    glBlitFramebuffer(from.left, from.bottom, from.right, from.top, to.left, to.bottom, to.right, to.top,
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glDeleteFramebuffers(1, &oldFrame);
    glDeleteTextures(1, &oldTexture);
    glDeleteRenderbuffers(1, &oldDepths);
    for (const Area& each : oldSpoilt) Spoil(each.Moved(x, y));
    for (const Area& each : oldRough)
        if (const Area moved = each.Moved(x, y).CutTo(Whole()); !moved.IsEmpty()) rough.push_back(moved);
    Spoil({0, 0, to.left, height});
    Spoil({to.right, 0, width, height});
    Spoil({to.left, 0, to.right, to.bottom});
    Spoil({to.left, to.top, to.right, height});
}

}  // namespace engine
