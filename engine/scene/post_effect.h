#pragma once
#include "engine/core/describe.h"
#include "engine/render/shader.h"
#include "engine/render/target.h"
#include "engine/scene/component.h"

#include <memory>
#include <string>
#include <string_view>

namespace engine {

/// Redraws the finished image of the camera on the same object through a shader of content/common/shaders/. The image
/// stays unchanged if the shader is missing or does not compile.
class PostEffectBase : public Component {
public:
    std::string shader;

    /// Called before each frame. Returns a number that grows whenever the image has to look different.
    uint64_t Prepare();
    /// Applies the effect to the image in the bound framebuffer, which has this size in pixels.
    void DrawAnew(int width, int height);

protected:
    /// Called before each frame. Override this to pass the effect's values to the shader with Set().
    virtual void Fill() = 0;
    void Set(std::string_view name, float value);

    void Enabled() override;
    void Disabled() override;

private:
    void CheckShaderAndCreateMaterial();

    std::string triedShader;
    std::unique_ptr<Shader> program;  ///< kept once it has compiled
    Material material;
    uint64_t changes = 0;
    Target source;
};

/// Adjusts brightness, contrast and saturation of a camera's image. A value of 1 changes nothing.
class ColorAdjustEffect : public PostEffectBase {
public:
    float brightness = 1, contrast = 1, saturation = 1;

private:
    void Fill() override;
};
DESCRIBE(ColorAdjustEffect, shader, brightness, contrast, saturation)

}  // namespace engine
