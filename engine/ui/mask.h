#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// Clips everything below to its rectangle or, with `shape`, to the outline of its own image, which may be invisible.
/// Nested masks all apply, including rotated ones. Widgets that are sorted separately are clipped as well, so that
/// nothing sticks out of a list.
class Mask : public Component {
public:
    bool shape = false;

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Mask, shape)

}  // namespace engine
