#pragma once
#include "engine/models/kept_picture.h"
#include "engine/models/sun.h"
#include "engine/render/shader.h"

#include <memory>

namespace engine {

/// How far the light of the sun reaches, seen from there. It is kept, and drawn again only where something has changed.
class ShadowMap {
public:
    /// Takes the present sun, and whatever throws shadows. True when everything is lit in another way now.
    bool Follow();
    /// Something that throws a shadow has changed there.
    void Spoil(const Bounds& box);
    void SpoilAll() { map.SpoilAll(); }
    void Draw();
    /// Draws nothing, so that the driver is ready.
    void Try();
    void Release();

    /// Where the shadow of a box ends.
    Bounds ShadowOf(const Bounds& box) const;

    const Light& GetLight() const { return light; }
    const KeptPicture& Map() const { return map; }
    /// Size of one of its texels in the world.
    float Texel() const { return texel; }

private:
    void Begin();

    Light light;
    Bounds lit;  ///< what the map covers
    KeptPicture map;
    float texel = 1;
    std::unique_ptr<Shader> shader;
};

}  // namespace engine
