#pragma once
#include "engine/render/pixels.h"

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>

namespace engine {

/// An image in graphics memory. Sizes and positions refer to the full resolution, even if only half of it is loaded.
class Texture {
public:
    /// Returns the pixels in full resolution or, with `asHalf`, with half the width and height. Without a half-size
    /// version it returns the full one.
    using Source = std::function<Pixels(bool asHalf)>;

    explicit Texture(const Pixels& pixels);
    /// Creates a texture that loads its pixels when it is first seen. `shrinks`: it is shown much smaller than it is,
    /// and needs mipmaps.
    Texture(int width, int height, Source source, bool shrinks = true);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    uint32_t Id() const { return id; }

    /// Loads the pixels needed to show the texture at this scale, in screen pixels per texel of the full resolution.
    void Fetch(float scale = 1);
    /// Up to this scale, in screen pixels per texel, half the resolution looks as good.
    static const float largestScaleOfHalf;
    bool IsWhole() const { return !source; }
    bool HasPixels() const { return IsWhole() || isHalf; }
    /// Loaded texels per texel of the full resolution, along each side.
    float Detail() const { return isHalf ? .5f : 1; }

    void Write(int x, int y, const Pixels& pixels);
    /// Writes pixels into an area that nothing shows yet. Unlike Write(), this doesn't cause a redraw.
    void Add(int x, int y, const Pixels& pixels);
    Pixels Read(int x, int y, int areaWidth, int areaHeight);

    /// Sets whether the image repeats beyond its edges. An atlas must not.
    void SetRepeats(bool isRepeating);
    bool Repeats() const { return repeats; }

    /// Grows whenever the content of any texture changes.
    static inline std::atomic<uint32_t> allChanges = 0;
    /// The value of `allChanges` when this texture last changed.
    uint32_t LastChange() const { return lastChange; }

private:
    void Create(const Pixels& pixels);
    void Delete();

    int width, height, channels;
    uint32_t id = 0;
    Source source;  ///< loads the pixels; empty once the full resolution is loaded
    bool isHalf = false;
    bool shrinks = true;
    bool repeats = false;
    uint32_t lastChange = 0;
};
using TexturePtr = std::shared_ptr<Texture>;

}  // namespace engine
