#pragma once
#include "engine/core/math.h"
#include "engine/render/texture.h"

#include <memory>
#include <string>

namespace engine {

/// A named part of a texture, as widgets show it.
struct Sprite {
    std::string name;
    TexturePtr texture;
    Rect area;       ///< in texels from the upper left
    Vec2 size{0};    ///< natural size, in design units
    Vec4 slices{0};  ///< left, top, right and bottom border that do not stretch, in design units
    bool IsSliced() const { return slices != Vec4(0); }
};
using SpritePtr = std::shared_ptr<const Sprite>;

}  // namespace engine
