/*
 * Keeps images in OpenGL textures and loads their pixels as late as possible. A texture made from
 * pixels uploads them at once; one made from a source stays empty until Fetch(), which may load
 * half the resolution first and replace it by the full one later. Write(), Add() and Read() call
 * Fetch() themselves, because their positions count texels of the full resolution. Without an
 * OpenGL context Create() makes no texture, `id` stays 0, and the methods that need one return
 * early.
 */
#include "engine/render/texture.h"

#include "engine/render/halved.h"
#include "engine/render/texture_upload.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <cassert>
#include <utility>

namespace engine {

namespace {
/// Mipmaps for images that are shown much smaller than they are. With more, neighbours in an atlas would mix.
constexpr int smallerCopies = 2;

bool CanDraw() { return SDL_GL_GetCurrentContext() != nullptr; }
}  // namespace

// A little more than half, for buttons and images that grow for a moment.
const float Texture::largestScaleOfHalf = .7f;

Texture::Texture(const Pixels& pixels)
    : width(pixels.width), height(pixels.height), channels(pixels.channels), shrinks(channels == 4) {
    Create(pixels);
}

Texture::Texture(int width, int height, Source source, bool shrinks)
    : width(width), height(height), channels(4), source(std::move(source)), shrinks(shrinks) {}

Texture::~Texture() { Delete(); }

void Texture::Fetch(float scale) {
    const bool asHalf = scale <= largestScaleOfHalf;
    // A loaded half is kept for every scale up to .7. A scale of 1 passes this line as long as
    // there is a source, and replaces the half.
    if (!source || (isHalf && asHalf)) return;
    const Pixels pixels = source(asHalf);
    // The source may return the full image although a half was requested, so the width decides:
    // 512 of 1024 texels is a half, 1024 is the whole.
    isHalf = pixels.width < width;
    if (!isHalf) source = nullptr;
    Delete();  // if the texture only grew, drivers would keep the memory of the half as well
    Create(pixels);
}

void Texture::Create(const Pixels& pixels) {
    if (!CanDraw()) return;  // tests of rules have no window
    lastChange = ++allChanges;
    glGenTextures(1, &id);
    glBindTexture(GL_TEXTURE_2D, id);
    const bool isCoverage = channels == 1;
    // A half is already one step smaller and gets one copy less. For an image 1024 texels wide,
    // the smallest copy is 256 wide either way.
    const int copies = shrinks ? smallerCopies - int(isHalf) : 0;
    const auto send = [&](int level, const Pixels& copy) {
        AllocateTexture(level, copy.width, copy.height, channels);
        // Pixels without data only reserve the memory, for example to be filled by Add() later.
        if (!copy.data.empty()) UploadPixels(level, 0, 0, copy);
    };
    // By default OpenGL expects copies down to a single texel, and would treat a texture with
    // fewer as incomplete. The limit also holds for glGenerateMipmap in Add().
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, copies);
    send(0, pixels);
    // Not left to the driver: without a graphics card it would first compile a program for each new size.
    Pixels smaller;
    for (int level = 1; level <= copies; ++level) send(level, smaller = Halved(level == 1 ? pixels : smaller));
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, shrinks ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, side, repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE);
    // The only channel is stored as red. Shaders get it in all four: .5 is read as (.5, .5, .5,
    // .5).
    if (isCoverage)
        for (const GLenum part : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
            glTexParameteri(GL_TEXTURE_2D, part, GL_RED);
}

void Texture::Delete() {
    if (id && CanDraw()) glDeleteTextures(1, &id);
}

void Texture::SetRepeats(bool isRepeating) {
    if (isRepeating == repeats) return;
    repeats = isRepeating;
    // Before the pixels are loaded, the setting is only remembered; Create() applies it.
    if (!id) return;
    lastChange = ++allChanges;
    glBindTexture(GL_TEXTURE_2D, id);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, side, repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE);
}

void Texture::Write(int x, int y, const Pixels& pixels) {
    Add(x, y, pixels);
    lastChange = ++allChanges;
}

void Texture::Add(int x, int y, const Pixels& pixels) {
    assert(pixels.channels == channels && x >= 0 && y >= 0 && x + pixels.width <= width && y + pixels.height <= height);
    Fetch();
    if (!id) return;
    glBindTexture(GL_TEXTURE_2D, id);
    UploadPixels(0, x, y, pixels);
    // Only level 0 was written, so the smaller copies are computed from it again.
    if (shrinks) glGenerateMipmap(GL_TEXTURE_2D);
}

Pixels Texture::Read(int x, int y, int areaWidth, int areaHeight) {
    // Starts as zeros, which are also the result if there is no texture to read.
    Pixels area{areaWidth, areaHeight, channels, std::vector<uint8_t>(size_t(areaWidth) * areaHeight * channels)};
    Fetch();
    if (!id) return area;
    GLint before = 0;
    uint32_t frame = 0;
    // OpenGL ES cannot read a texture directly, so it is attached to a temporary framebuffer. The
    // previous one is bound again afterwards, or later drawing would miss its target.
    glGetIntegerv(GL_FRAMEBUFFER_BINDING, &before);
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, id, 0);
    std::vector<uint8_t> all(size_t(areaWidth) * areaHeight * 4);
    glReadPixels(x, y, areaWidth, areaHeight, GL_RGBA, GL_UNSIGNED_BYTE, all.data());
    glBindFramebuffer(GL_FRAMEBUFFER, before);
    glDeleteFramebuffers(1, &frame);
    // Four bytes per texel are read in any case. For a single channel only the red ones count:
    // texel 2 comes from byte 8.
    if (channels == 4)
        area.data = std::move(all);
    else
        for (size_t i = 0; i < area.data.size(); ++i) area.data[i] = all[i * 4];
    return area;
}

}  // namespace engine
