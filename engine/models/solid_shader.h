#pragma once
#include "engine/models/sun.h"
#include "engine/render/shader.h"

#include <memory>

namespace engine {

/// The shader that lights models. There is one program for plain colours and one for pictures, each of them also in a
/// quick version with harder shadow edges for machines without a graphics card.
class SolidShader {
public:
    enum class Quality { Quick, Fine };

    SolidShader(bool hasPicture, Quality quality);
    /// `toLight` maps places in the world into the shadow map. `texel` is the size of one of its texels in world units.
    void Set(const Mat4& view, const Light& light, const Mat4& toLight, float texel) const;
    void Use(float newOpacity) const;
    void SetRepeats(Vec2 repeats) const;

private:
    Shader shader;
    int view, toLight, texel, toward, key, sky, ground, opacity, repeats;
};

}  // namespace engine
