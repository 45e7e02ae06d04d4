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

/// A picture on the graphics side. It lives as long as somebody shows it.
///
/// In a small window nearly everything is shown at half its size. So a texture may begin as a half, with half as many
/// texels along each side, and becomes whole when somebody shows it larger. Sizes and places are always those of the
/// whole.
class Texture {
public:
    /// Gives the pixels of the whole, or none when they are damaged.
    using Source = std::function<std::unique_ptr<Pixels>()>;

    /// With a source the pixels are those of the half.
    explicit Texture(const Pixels& pixels, Source whole = nullptr);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    uint32_t Id() const { return id; }

    bool IsHalf() const { return bool(whole); }
    void BecomeWhole();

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
    Source whole;  ///< of a half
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
