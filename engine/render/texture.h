#pragma once
#include "engine/core/math.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine {

/// A picture in memory, top row first. Colours are multiplied with their alpha, as everything that is drawn.
struct Pixels {
    int width = 0, height = 0;
    int channels = 4;  ///< 4: RGBA, 1: coverage only
    std::vector<uint8_t> data;
};

/// A picture on the graphics side. Sizes and places are always those of the whole, however finely it lies there.
class Texture {
public:
    /// Gives the pixels of the whole or, if asked for, of its half: with half as many texels along each side. Where
    /// there is no half it gives the whole.
    using Source = std::function<Pixels(bool asHalf)>;

    explicit Texture(const Pixels& pixels);
    /// One that has no pixels until somebody sees it.
    Texture(int width, int height, Source source);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    uint32_t Id() const { return id; }

    /// Up to here the half shows a picture as well as the whole: pixels of the screen for one texel of the whole. A
    /// little more than half is for what swells for a moment.
    static constexpr float largestScaleOfHalf = .65f;
    /// It is going to be seen at that scale.
    void Fetch(float scale = 1);
    bool IsWhole() const { return !source; }
    bool HasPixels() const { return IsWhole() || isHalf; }

    void Write(int x, int y, const Pixels& pixels);
    Pixels Read(int x, int y, int areaWidth, int areaHeight);

    /// Whether it goes on beyond its edges. Atlases must not.
    void SetRepeats(bool isRepeating);

    /// Grows whenever the content of any texture changes.
    static inline uint64_t allChanges = 0;

private:
    void Create(const Pixels& pixels);
    void Delete();

    int width, height, channels;
    uint32_t id = 0;
    Source source;  ///< until it is whole
    bool isHalf = false;
    bool repeats = false;
};
using TexturePtr = std::shared_ptr<Texture>;

/// A piece of a texture under a name, as widgets show it.
struct Sprite {
    std::string name;
    TexturePtr texture;
    Rect area;       ///< in texels from the upper left
    Vec2 size{0};    ///< as drawn 1:1, in design units
    Vec4 slices{0};  ///< left, top, right and bottom border that do not stretch, in design units
    bool IsSliced() const { return slices != Vec4(0); }
};
using SpritePtr = std::shared_ptr<const Sprite>;

}  // namespace engine
