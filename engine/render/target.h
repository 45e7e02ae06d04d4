#pragma once
#include "engine/render/area.h"

#include <cstdint>

namespace engine {

/// An image that is drawn into, and then shown or read.
class Target {
public:
    Target() = default;
    ~Target() { Release(); }
    Target(const Target&) = delete;
    Target& operator=(const Target&) = delete;

    /// Gives the image this size. Returns true if that created a new one, with undefined content. Set `gathers` to copy
    /// multisampled images into it, which works only with the same order of colours.
    bool Fit(int width, int height, bool gathers = false);
    void Release();

    uint32_t Frame() const { return frame; }
    uint32_t Texture() const { return texture; }
    const Area& Whole() const { return whole; }

private:
    uint32_t frame = 0, texture = 0;
    Area whole;
    bool gathers = false;
};

/// A multisampled image to draw into, which gives smooth edges. It has a depth and a stencil buffer and takes four
/// times the memory. It can't be shown directly, only copied into a Target that `gathers`.
class SampledTarget {
public:
    SampledTarget() = default;
    ~SampledTarget() { Release(); }
    SampledTarget(const SampledTarget&) = delete;
    SampledTarget& operator=(const SampledTarget&) = delete;

    void Fit(int width, int height);
    void Release();
    uint32_t Frame() const { return frame; }
    /// A texture from which shaders can read the samples. 0 with a graphics card, or if the driver has too few samples.
    uint32_t Texture() const { return texture; }

private:
    uint32_t frame = 0, texture = 0, colors = 0, depths = 0;
    Area whole;
};

/// Copies an area of one framebuffer to the same place in another.
void CopyArea(const Area& area, uint32_t from, uint32_t to);

}  // namespace engine
