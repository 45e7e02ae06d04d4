#pragma once
#include "engine/render/pixels.h"

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>

namespace engine {

/// A picture on the graphics side. Sizes and places are always those of the whole, however finely it lies there.
class Texture {
public:
    /// Gives the pixels of the whole or, if asked for, of its half: with half as many texels along each side. Where
    /// there is no half it gives the whole.
    using Source = std::function<Pixels(bool asHalf)>;

    explicit Texture(const Pixels& pixels);
    /// One that has no pixels until somebody sees it. Who `shrinks` it, shows it much smaller than it is.
    Texture(int width, int height, Source source, bool shrinks = true);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    uint32_t Id() const { return id; }

    /// It is going to be seen at that scale: pixels of the screen for one texel of the whole.
    void Fetch(float scale = 1);
    /// Up to here its half looks as good.
    static const float largestScaleOfHalf;
    bool IsWhole() const { return !source; }
    bool HasPixels() const { return IsWhole() || isHalf; }
    /// How many texels lie there for one of the whole, along each side.
    float Detail() const { return isHalf ? .5f : 1; }

    void Write(int x, int y, const Pixels& pixels);
    /// The same in a place that nobody has shown yet, so that no picture changes by it.
    void Add(int x, int y, const Pixels& pixels);
    Pixels Read(int x, int y, int areaWidth, int areaHeight);

    /// Whether it goes on beyond its edges. Atlases must not.
    void SetRepeats(bool isRepeating);
    bool Repeats() const { return repeats; }

    /// Grows whenever the content of any texture changes.
    static inline std::atomic<uint32_t> allChanges = 0;
    /// What that was when this one changed.
    uint32_t LastChange() const { return lastChange; }

private:
    void Create(const Pixels& pixels);
    void Delete();

    int width, height, channels;
    uint32_t id = 0;
    Source source;  ///< until it is whole
    bool isHalf = false;
    bool shrinks = true;
    bool repeats = false;
    uint32_t lastChange = 0;
};
using TexturePtr = std::shared_ptr<Texture>;

}  // namespace engine
