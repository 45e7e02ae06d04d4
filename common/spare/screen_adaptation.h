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

/// Enlarges scenery as soon as the window is taller or wider than it was drawn for.
class SceneryZoom : public Component {
public:
    float drawnHeight = 2400, drawnWidth = 0;  ///< 0: its sides lie beside it

private:
    void Started() override { LateStep(0); }
    void LateStep(float) override;
};
DESCRIBE(SceneryZoom, drawnHeight, drawnWidth)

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

/// Draws with fewer and fewer pixels while the machine cannot keep up, and with all of them once it can again.
class DynamicResolution : public Component {
public:
    float showTime = 1;  ///< seconds over which pictures are counted

private:
    void Enabled() override;
    void Step(float) override;
    void Disabled() override;
    void OnSlowSpell();
    void OnQuickSpell();
    void SetStep(int to);

    int frameCount = 0;
    double windowStart = 0;
    int slow = 0, quick = 0;  ///< spells in a row
    static constexpr int firstCalm = 10;
    int calm = firstCalm;  ///< quick ones before a step back
    int step = 0;
};
DESCRIBE(DynamicResolution, showTime)

}  // namespace common
