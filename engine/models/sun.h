#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// One light that throws shadows, and what falls in from above and below. The colours are amounts of light.
struct Light {
    Vec3 toward{-.5f, .72f, -.48f};  ///< where it comes from
    Vec3 key{.88f, .77f, .58f}, sky{.56f, .67f, .69f}, ground{.56f, .47f, .41f};
    float lowest = 0;  ///< below this height nobody sees shadows

    bool operator==(const Light&) const = default;
};

/// The light in which all models of a scene stand.
class Sun : public Component, public Light {
public:
    /// The last one that began to shine; none when there is none.
    static const Sun* Shining();

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Sun, toward, key, sky, ground, lowest)

}  // namespace engine
