#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

namespace common {

// Components that fit screens and scenes to their window.

/// Scales a root canvas to the window. A portrait design fits the height of wider windows and the width of narrower
/// ones; any other design fits the width.
class CanvasAdaptive : public Component {
public:
    float widthControlsHeightFactor = 0, heightControlsWidthFactor = 1;  ///< CanvasScaler::match if narrower, if wider
    bool isHeightCtrWidthFixedWidth = true;

private:
    void Created() override;
    void Step(float) override;
    Task<> LogDesignResolution() const;

    float lastAspect = 0;
};
DESCRIBE(CanvasAdaptive, widthControlsHeightFactor, heightControlsWidthFactor, isHeightCtrWidthFixedWidth)

/// Lets a background cover the whole canvas, undistorted, whatever the shape of the window.
class UIBGScaler : public Component {
public:
    Vec2 textureOriginSize{2048};

    void Scaler();

private:
    void Started() override { Scaler(); }
    void LateStep(float) override;

    Vec2 covered{0};
};
DESCRIBE(UIBGScaler, textureOriginSize)

/// Keeps a panel where no part of the device, such as a camera, covers it. On a desktop this is the whole window.
class SafeAreaPanel : public Component {
public:
    Ref<Object> target;  ///< the panel; by default this object

private:
    void Created() override;
};
DESCRIBE(SafeAreaPanel, target)

/// Zooms an orthographic camera out in narrow windows, so that at least `designWidth` world units are visible from side
/// to side.
class ScreenFitCamera : public Component {
public:
    float designWidth = 7.2f;

private:
    void Created() override;
    void Step(float) override;

    Ref<Camera> camera;
    float designSize = 0, lastAspect = 0;
};
DESCRIBE(ScreenFitCamera, designWidth)

}  // namespace common
