#pragma once
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "framework/framework.h"

namespace framework {

// Components that adapt templates and scenes to the shape of the window, also when it changes.

/// Zooms the camera out in windows that are narrower than an upright design, so that its whole width stays visible.
class CameraAdjust : public Component {
public:
    int ManualWidth = 720, ManualHeight = 1280;  ///< window size of the design

private:
    void Created() override;
    void LateStep(float) override;

    Ref<Camera> camera;
    float size = 0, fieldOfView = 0;  ///< the camera's values in the design
    Vec2 window{0};
};
DESCRIBE(CameraAdjust, ManualWidth, ManualHeight)

/// Keeps a panel clear of the notch in the screen of long phones, and stores the size of the notch in AppSetting.
class AdaptiveBangs : public Component {
public:
    bool IsNeedAdaptiveBangs = false;  ///< true: moves the panel's edge away from the notch
    bool IsDoubleEnded = false;        ///< true: also moves the opposite edge

private:
    void Created() override { Adapt(); }
    void LateStep(float) override { Adapt(); }
    void Adapt();

    Vec2 inset{0};
};
DESCRIBE(AdaptiveBangs, IsNeedAdaptiveBangs, IsDoubleEnded)

/// Shows an image only outside the masks around it, as a cover with a hole in it.
class ReverseMark : public Component {
    void Created() override;
};
DESCRIBE(ReverseMark)

}  // namespace framework
