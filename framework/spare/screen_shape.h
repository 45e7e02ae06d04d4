#pragma once
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "framework/framework.h"

namespace framework {

// Components of templates and scenes that answer to the shape of the window, also when it changes.

/// Shows the whole width of an upright design in windows that are narrower than it.
class CameraAdjust : public Component {
public:
    int ManualWidth = 720, ManualHeight = 1280;  ///< of the design

private:
    void Created() override;
    void LateStep(float) override;

    Ref<Camera> camera;
    float size = 0, fieldOfView = 0;  ///< as designed
    Vec2 window{0};
};
DESCRIBE(CameraAdjust, ManualWidth, ManualHeight)

/// Keeps a panel clear of the camera in the screen of long phones, and tells everybody how much room that takes.
class AdaptiveBangs : public Component {
public:
    bool IsNeedAdaptiveBangs = false;  ///< move the panel's edge
    bool IsDoubleEnded = false;        ///< and the opposite one

private:
    void Created() override { Adapt(); }
    void LateStep(float) override { Adapt(); }
    void Adapt();

    Vec2 inset{0};
};
DESCRIBE(AdaptiveBangs, IsNeedAdaptiveBangs, IsDoubleEnded)

/// Lets a picture be seen only where the masks around it are not: a cover with a hole in it.
class ReverseMark : public Component {
    void Created() override;
};
DESCRIBE(ReverseMark)

}  // namespace framework
