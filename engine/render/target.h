#pragma once
#include "engine/render/area.h"

#include <cstdint>

namespace engine {

/// A picture that is drawn into, and shown or read afterwards.
class Target {
public:
    Target() = default;
    ~Target() { Release(); }
    Target(const Target&) = delete;
    Target& operator=(const Target&) = delete;

    /// True when it is new, with nothing in it yet. Who `gathers` pictures of several samples a pixel needs their order
    /// of colours.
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

/// One that is drawn into with several samples a pixel, which makes edges smooth. It has depths and a stencil, takes
/// four times the room, and can only be shown by way of a target that gathers it.
class SampledTarget {
public:
    SampledTarget() = default;
    ~SampledTarget() { Release(); }
    SampledTarget(const SampledTarget&) = delete;
    SampledTarget& operator=(const SampledTarget&) = delete;

    void Fit(int width, int height);
    void Release();
    uint32_t Frame() const { return frame; }
    /// Without a graphics card shaders can read the samples, if the driver has that many; else there is none.
    uint32_t Texture() const { return texture; }

private:
    uint32_t frame = 0, texture = 0, colors = 0, depths = 0;
    Area whole;
};

/// Copies what lies in an area of one frame to the same place of another.
void CopyArea(const Area& area, uint32_t from, uint32_t to);

}  // namespace engine
