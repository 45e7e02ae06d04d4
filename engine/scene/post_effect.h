#pragma once
#include "engine/core/describe.h"
#include "engine/render/shader.h"
#include "engine/render/target.h"
#include "engine/scene/component.h"

#include <memory>
#include <string>
#include <string_view>

namespace engine {

/// Draws what the camera beside it has finished once more, through a shader of content/common/shaders/. Without one
/// that works here the picture stays as it is.
class PostEffectBase : public Component {
public:
    std::string shader;

    /// Before a frame: grows whenever the picture is to look different.
    uint64_t Prepare();
    /// The camera has drawn its picture of that size into the present frame.
    void DrawAnew(int width, int height);

protected:
    /// Gives the material its values.
    virtual void Fill() = 0;
    void Set(std::string_view name, float value);

    void Enabled() override;
    void Disabled() override;

private:
    void CheckShaderAndCreateMaterial();

    std::string triedShader;
    std::unique_ptr<Shader> program;  ///< stays once it is made
    Material material;
    uint64_t changes = 0;
    Target source;
};

/// How bright, colourful and rich in contrast a camera's picture is; at 1 as it was drawn.
class ColorAdjustEffect : public PostEffectBase {
public:
    float brightness = 1, contrast = 1, saturation = 1;

private:
    void Fill() override;
};
DESCRIBE(ColorAdjustEffect, shader, brightness, contrast, saturation)

}  // namespace engine
