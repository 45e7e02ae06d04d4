#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// A light that casts shadows, and ambient light from above and below. The colours are amounts of light.
struct Light {
    Vec3 toward{-.5f, .72f, -.48f};  ///< direction towards the light
    Vec3 key{.88f, .77f, .58f}, sky{.56f, .67f, .69f}, ground{.56f, .47f, .41f};
    float lowest = 0;  ///< below this height no shadows are visible

    bool operator==(const Light&) const = default;
};

/// The light that falls on all models of a scene.
class Sun : public Component, public Light {
public:
    /// Returns the sun that was enabled last, or nullptr if there is none.
    static const Sun* Shining();

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Sun, toward, key, sky, ground, lowest)

}  // namespace engine
