#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// Cuts off what lies below at the edge of its rectangle, or at the outline of its own picture, which may be invisible.
/// Masks inside masks cut by all of them, turned ones too.
class Mask : public Component {
public:
    bool shape = false;

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Mask, shape)

/// One alpha and one switch for taps for everything below, canvases inside included.
class AlphaGroup : public Component {
public:
    float alpha = 1;
    bool usable = true;  ///< buttons inside can be pressed
    bool taps = true;    ///< taps do not fall through to what lies behind

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(AlphaGroup, alpha, usable, taps)

}  // namespace engine
