#pragma once
#include "engine/core/math.h"

#include <cstdint>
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
class Texture {
public:
    explicit Texture(const Pixels& pixels);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    uint32_t Id() const { return id; }

    void Write(int x, int y, const Pixels& pixels);
    Pixels Read(int x, int y, int areaWidth, int areaHeight) const;

    /// Whether it goes on beyond its edges. Atlases must not.
    void SetRepeats(bool isRepeating);

    /// Grows whenever the content of any texture changes.
    static inline uint64_t allChanges = 0;

private:
    int width, height, channels;
    uint32_t id = 0;
    bool repeats = true;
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
