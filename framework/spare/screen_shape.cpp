/*
 * Adapts cameras and panels to the window's shape. Both components check the window in each
 * LateStep, but change something only when the result differs from what they applied last.
 * ReverseMark only sets a flag on its image.
 */
#include "framework/spare/screen_shape.h"

#include "engine/platform/window.h"
#include "engine/scene/object.h"
#include "engine/ui/graphic.h"
#include "framework/settings/app_setting.h"

#include <cmath>

namespace framework {

namespace {
constexpr float longestWithoutNotch = 2, notch = 85;
}  // namespace

void CameraAdjust::Created() {
    camera = object.Get<Camera>();
    if (!camera) return;
    size = camera->size;
    fieldOfView = camera->fieldOfView;
}

void CameraAdjust::LateStep(float) {
    if (!camera || window == Window::Instance().Size()) return;
    window = Window::Instance().Size();
    // Finds the height at which the design's full width fits, but at least the design's own. For
    // 720 x 1280, a window of 720 x 1600 gives 1600 and a scale of 1.25; one of 1080 x 1920 gives
    // 1280 and a scale of 1.
    const float height = std::max(float(ManualHeight), std::nearbyint(float(ManualWidth) / window.x * window.y));
    const float scale = height / float(ManualHeight);
    camera->size = size * scale;
    camera->fieldOfView = fieldOfView * scale;
}

void AdaptiveBangs::Adapt() {
    AppSetting& setting = AppSetting::Instance();
    const Vec2 window = Window::Instance().Size();
    const bool isPortrait = window.y >= window.x;
    const float ratio = isPortrait ? window.y / window.x : window.x / window.y;
    setting.IsBangs = ratio > longestWithoutNotch;
    setting.BangsPixel = setting.IsBangs ? notch : 0;
    const Vec2 wanted = isPortrait ? Vec2(0, setting.BangsPixel) : Vec2(setting.BangsPixel, 0);
    if (!IsNeedAdaptiveBangs || wanted == inset) return;

    // The notch is at the top, or at the left.
    const Vec2 more = wanted - std::exchange(inset, wanted);
    // Only the difference from the inset already applied is added, so repeated calls don't add up.
    // Turning from portrait to landscape changes the inset from (0, 85) to (85, 0), so `more` is
    // (85, -85) and the upper edge moves back.
    transform.SetOffsets(transform.OffsetMin() + more * Vec2(1, IsDoubleEnded),
                         transform.OffsetMax() - more * Vec2(IsDoubleEnded, 1));
}

void ReverseMark::Created() {
    if (Graphic* picture = object.Get<Graphic>()) picture->isOutsideMasks = true;
}

}  // namespace framework
