#pragma once
#include "engine/core/math.h"
#include "engine/render/texture.h"

#include <map>
#include <memory>
#include <string>

namespace engine {

/// How a widget is drawn when the common way does not do: a shader of content/common/shaders/ and its values. Widgets
/// with the same material are drawn together; whoever wants a value of its own takes a copy.
struct Material {
    std::string shader;
    std::map<std::string, Vec4, std::less<>> values;
    std::map<std::string, TexturePtr, std::less<>> textures;
};
using MaterialPtr = std::shared_ptr<Material>;

}  // namespace engine
