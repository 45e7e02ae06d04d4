#pragma once
#include "engine/render/shader.h"
#include "engine/render/texture.h"

#include <cstdint>

namespace engine {

/// A simple shader for upright images that are neither cut nor scaled down: texel times colour. Without a graphics card
/// it takes less than half the time of the common shader.
class PlainPictures {
public:
    PlainPictures();
    ~PlainPictures();
    PlainPictures(const PlainPictures&) = delete;
    PlainPictures& operator=(const PlainPictures&) = delete;

    /// Draws a test pixel. IsUsable() returns false from then on if the driver mixes up its colours.
    void Check();
    bool IsUsable() const { return isUsable; }
    /// Begins drawing images with this texture, or plain areas with nullptr. Until End(), all of them must be upright,
    /// uncut and not scaled down.
    void Begin(const Mat4& view, const Texture* texture) const;
    static void End();
    /// Binds the sampler with which this shader reads textures. Other shaders can use it, too.
    void BindSampler() const;

private:
    Shader shader;
    int view;
    uint32_t sampler = 0;
    Texture white;
    bool isUsable = shader.IsUsable();
};

}  // namespace engine
