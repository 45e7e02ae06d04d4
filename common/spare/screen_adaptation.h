#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

namespace common {

// Components that fit screens and scenes to their window.

/// For a root canvas: a portrait design keeps its height in windows that are wider than it, otherwise its width.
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

/// Keeps a panel where nothing of the device covers it. On a desktop this is the whole window.
class SafeAreaPanel : public Component {
public:
    Ref<Object> target;  ///< by default this object

private:
    void Created() override;
};
DESCRIBE(SafeAreaPanel, target)

/// Widens an orthographic camera until `designWidth` of the world is visible from side to side.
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
