#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

namespace common {

// Fit screens and scenes to the window that they are shown in.

/// On a root canvas: an upright design keeps its height in windows that are wider than it, and its width in all others.
class CanvasAdaptive : public Component {
public:
    float widthControlsHeightFactor = 0, heightControlsWidthFactor = 1;  ///< CanvasScaler::match for either case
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

/// Keeps a panel where nothing of the device covers it. All of a desktop window can be seen.
class SafeAreaPanel : public Component {
public:
    Ref<Object> target;  ///< the object itself, if nobody says otherwise

private:
    void Created() override;
};
DESCRIBE(SafeAreaPanel, target)

/// Widens a flat camera until so much of the world is seen from side to side.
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
