#pragma once
#include "engine/models/kept_picture.h"
#include "engine/models/sun.h"
#include "engine/render/shader.h"

#include <memory>

namespace engine {

/// The shadow map of the sun: how far its light reaches at each point. The map is kept between frames and redrawn only
/// where something has changed.
class ShadowMap {
public:
    /// Updates the light and the covered area from the current sun and everything that casts shadows. Returns true if
    /// the lighting has changed everywhere.
    bool Follow();
    /// Marks the place of a changed object that casts a shadow as outdated.
    void Invalidate(const Bounds& box);
    void InvalidateAll() { map.InvalidateAll(); }
    void Draw();
    /// Draws an invisible triangle, so that the driver compiles the shader program for shadows in advance.
    void Try();
    void Release();

    /// Returns the box moved along the light to where its shadow ends.
    Bounds ShadowOf(const Bounds& box) const;

    const Light& GetLight() const { return light; }
    const KeptPicture& Map() const { return map; }
    /// Size of one texel of the map, in world units.
    float Texel() const { return texel; }

private:
    void Begin();

    Light light;
    Bounds lit;  ///< the part of the world that the map covers
    KeptPicture map;
    float texel = 1;
    std::unique_ptr<Shader> shader;
};

}  // namespace engine
