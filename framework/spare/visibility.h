#pragma once
#include "engine/scene/object.h"
#include "framework/framework.h"

namespace framework {

// These functions hide an object by a scale of 0, so that its components keep running.

/// Shows or hides an object by a scale of 1 or 0. Also activates it, so that its components run while it is hidden.
void SetVisible(Object& object, bool visible);
bool IsVisible(const Object& object);

/// Shows its object only in builds for developers.
class ReleaseVerSwitch : public Component {
    void Started() override;
};
DESCRIBE(ReleaseVerSwitch)

}  // namespace framework
