#pragma once
#include "engine/render/shader.h"
#include "engine/render/texture.h"

#include <cstdint>

namespace engine {

/// The short way to draw upright pictures that are neither cut nor shrunk: texel times colour. Where the processor
/// draws, it takes less than half of the time.
class PlainPictures {
public:
    PlainPictures();
    ~PlainPictures();
    PlainPictures(const PlainPictures&) = delete;
    PlainPictures& operator=(const PlainPictures&) = delete;

    /// Some drivers mix up colours by it: there it isn't usable from then on.
    void Check();
    bool IsUsable() const { return isUsable; }
    /// What is drawn until the end are such pictures, or plain areas without a texture.
    void Begin(const Mat4& view, const Texture* texture) const;
    static void End();
    /// How they read their texture, also for others.
    void BindSampler() const;

private:
    Shader shader;
    int view;
    uint32_t sampler = 0;
    Texture white;
    bool isUsable = shader.IsUsable();
};

}  // namespace engine
