#include "common/spare/screen_adaptation.h"

#include "engine/application/renderer.h"
#include "engine/platform/window.h"
#include "engine/ui/canvas.h"
#include "framework/settings/app_setting.h"

#include <algorithm>

namespace common {

namespace {
constexpr float lowRate = 45;
constexpr int patience = 5, forgotten = 3;  ///< slow spells before a step, and those that do not count for the next
constexpr int steps = 3;                    ///< each a tenth of the window

float Aspect() { return float(Window::Instance().Width()) / float(std::max(Window::Instance().Height(), 1)); }
}  // namespace

// ---- the canvas

void CanvasAdaptive::Created() {
    const CanvasScaler* scaler = object.Get<CanvasScaler>();
    AppSetting& setting = AppSetting::Instance();
    setting.IsPortrait = scaler && scaler->reference.x < scaler->reference.y;
    setting.isHeightCtrWidthFixedWidth = isHeightCtrWidthFixedWidth;
    Step(0);
}

void CanvasAdaptive::Step(float) {
    const float aspect = Aspect();
    CanvasScaler* scaler = aspect == lastAspect ? nullptr : object.Get<CanvasScaler>();
    if (!scaler) return;
    lastAspect = aspect;
    const bool isWider =
        scaler->reference.x < scaler->reference.y && aspect > scaler->reference.x / scaler->reference.y;
    scaler->match = isWider ? heightControlsWidthFactor : widthControlsHeightFactor;
    scaler->showsAll = false;
    scaler->Fit();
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

void SceneryZoom::LateStep(float) {
    const Canvas* root = Canvas::RootOf(object);
    if (!root) return;
    const Vec2 size = root->transform.Size();
    const float zoom = std::max({size.y / drawnHeight, drawnWidth > 0 ? size.x / drawnWidth : 0, 1.f});
    if (zoom != transform.Scale().x) transform.SetScale(zoom);
}

void UIBGScaler::Scaler() {
    const Canvas* root = Canvas::RootOf(object);
    if (!root) return;
    covered = root->transform.Size();
    const Vec2 room = covered / textureOriginSize;
    transform.SetAnchor(Vec2(.5f));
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
    camera->size = std::max(designSize, designWidth / (aspect * 2));
}

// ---- how many pixels

void DynamicResolution::Enabled() {
    windowStart = Frame::Current().realTime;
    frameCount = 0;
    Renderer::Instance().scale = 1 - .1f * float(step);
}

void DynamicResolution::Disabled() { Renderer::Instance().scale = 1; }

void DynamicResolution::Step(float) {
    ++frameCount;
    const double passed = Frame::Current().realTime - windowStart;
    if (passed < showTime) return;
    const float rate = float(frameCount / passed);
    frameCount = 0;
    windowStart = Frame::Current().realTime;
    // No machine is quicker than its screen.
    rate < std::min(lowRate, .75f * Window::Instance().RefreshRate()) ? OnSlowSpell() : OnQuickSpell();
}

void DynamicResolution::OnSlowSpell() {
    quick = 0;
    if (++slow < patience) return;
    slow -= forgotten;
    if (step < steps) SetStep(step + 1);
}

void DynamicResolution::OnQuickSpell() {
    slow = 0;
    if (++quick < calm) return;
    quick = 0;
    // A machine that is only quick with fewer pixels is tried less and less often.
    calm = step > 0 ? calm * 2 : firstCalm;
    if (step > 0) SetStep(step - 1);
}

void DynamicResolution::SetStep(int to) {
    step = to;
    Renderer::Instance().scale = 1 - .1f * float(step);
    Console::Info("根据帧率调整分辨率 {}%", 100 - 10 * step);
}

}  // namespace common
