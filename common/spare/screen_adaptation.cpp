/*
 * Fits canvases, backgrounds and cameras to the window. The canvas and camera components compare
 * the aspect ratio with the last one in every step and do their work only when it changed, while
 * the background watches the size of its root canvas.
 */
#include "common/spare/screen_adaptation.h"

#include "engine/platform/window.h"
#include "engine/ui/canvas.h"
#include "framework/settings/app_setting.h"

#include <algorithm>

namespace common {

namespace {
// The height counts as at least 1, which avoids a division by zero.
float Aspect() { return float(Window::Instance().Width()) / float(std::max(Window::Instance().Height(), 1)); }
}  // namespace

// ---- the canvas

void CanvasAdaptive::Created() {
    const CanvasScaler* scaler = object.Get<CanvasScaler>();
    AppSetting& setting = AppSetting::Instance();
    setting.IsPortrait = scaler && scaler->reference.x < scaler->reference.y;
    setting.isHeightCtrWidthFixedWidth = isHeightCtrWidthFixedWidth;
    // Fits the canvas right away instead of at the next step.
    Step(0);
}

void CanvasAdaptive::Step(float) {
    const float aspect = Aspect();
    CanvasScaler* scaler = aspect == lastAspect ? nullptr : object.Get<CanvasScaler>();
    if (!scaler) return;
    lastAspect = aspect;
    // A 1080 by 1920 design has the ratio .5625, so a window with .75 is wider and one with .5 is
    // not.
    const bool isWider =
        scaler->reference.x < scaler->reference.y && aspect > scaler->reference.x / scaler->reference.y;
    scaler->match = isWider ? heightControlsWidthFactor : widthControlsHeightFactor;
    scaler->showsAll = false;
    scaler->Fit();
    // Restarts the one-second wait, so a series of size changes is logged once, after the last.
    tasks.Cancel();
    tasks.Run(&CanvasAdaptive::LogDesignResolution, this);
}

Task<> CanvasAdaptive::LogDesignResolution() const {
    co_await Seconds(1);
    const Vec2 design = object.Get<CanvasScaler>()->reference;
    Console::Info(
        "DesignResolutionInfo:{{designWidth={}, designHeight={} , scaleX=0，scaleY=0，scaleWidth={}, "
        "scaleHeight={}}}",
        design.x, design.y, Window::Instance().Width(), Window::Instance().Height());
}

void UIBGScaler::Scaler() {
    const Canvas* root = Canvas::RootOf(object);
    if (!root) return;
    covered = root->transform.Size();
    const Vec2 room = covered / textureOriginSize;
    transform.SetAnchor(Vec2(.5f));
    // The larger ratio covers both directions: a 2048 square on a 1080 by 1920 canvas is scaled by
    // .9375 to 1920 by 1920.
    transform.SetSize(glm::ceil(textureOriginSize * std::max(room.x, room.y)));
    transform.SetWorldPosition(root->transform.ToWorld(Vec3(root->transform.Rect().Center(), 0)));
}

void UIBGScaler::LateStep(float) {
    const Canvas* root = Canvas::RootOf(object);
    if (root && root->transform.Size() != covered) Scaler();
}

void SafeAreaPanel::Created() { (target ? *target.Get() : object).transform.SetAnchors(Vec2(0), Vec2(1)); }

// ---- the world

void ScreenFitCamera::Created() {
    camera = object.Get<Camera>();
    if (camera) designSize = camera->size;
}

void ScreenFitCamera::Step(float) {
    const float aspect = Aspect();
    if (aspect == lastAspect || !camera) return;
    lastAspect = aspect;
    // The size is half the visible height, so the width is size * 2 * aspect. The size from the
    // start is the lower limit.
    camera->size = std::max(designSize, designWidth / (aspect * 2));
}

}  // namespace common
