#pragma once
#include "engine/core/math.h"
#include "engine/render/texture.h"

#include <map>
#include <memory>
#include <string>

namespace engine {

/// A special way to draw widgets: a shader from content/common/shaders/ and its values. Widgets with the same material
/// are drawn together. To change a value for a single widget, give that widget a copy.
struct Material {
    std::string shader;
    std::map<std::string, Vec4, std::less<>> values;
    std::map<std::string, TexturePtr, std::less<>> textures;
};
using MaterialPtr = std::shared_ptr<Material>;

}  // namespace engine
