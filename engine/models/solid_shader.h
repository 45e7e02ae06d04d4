#pragma once
#include "engine/models/sun.h"
#include "engine/render/shader.h"

#include <memory>

namespace engine {

/// How models are lit. One program for plain colours, one for pictures; each also in a quick way for machines without
/// a graphics card, whose shadows have harder edges.
class SolidShader {
public:
    enum class Care { Quick, Fine };

    SolidShader(bool hasPicture, Care care);
    /// `toLight` leads into the shadow map, of which `texel` is the size of one texel in the world.
    void Set(const Mat4& view, const Light& light, const Mat4& toLight, float texel) const;
    void Use(float newOpacity) const;
    void SetRepeats(Vec2 repeats) const;

private:
    Shader shader;
    int view, toLight, texel, toward, key, sky, ground, opacity, repeats;
};

}  // namespace engine
