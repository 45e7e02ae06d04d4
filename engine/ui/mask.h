#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// Cuts off what lies below at the edge of its rectangle, or at the outline of its own picture, which may be invisible.
/// Masks inside masks cut by all of them, turned ones too. What is sorted by itself is cut as well, so that nothing
/// sticks out of a list.
class Mask : public Component {
public:
    bool shape = false;

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(Mask, shape)

}  // namespace engine
