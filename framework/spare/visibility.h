#pragma once
#include "engine/scene/object.h"
#include "framework/framework.h"

namespace framework {

// Some things are hidden by a scale of 0, so that their components go on running.

/// Also activates the object.
void SetVisible(Object& object, bool visible);
bool IsVisible(const Object& object);

/// Shows its object only in builds for developers.
class ReleaseVerSwitch : public Component {
    void Started() override;
};
DESCRIBE(ReleaseVerSwitch)

}  // namespace framework
