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
    const float wanted = ratio > longestWithoutNotch ? notch : 0;
    setting.IsBangs = wanted != 0;
    setting.BangsPixel = wanted;
    if (!IsNeedAdaptiveBangs || wanted == inset) return;

    const float more = wanted - std::exchange(inset, wanted);
    const Vec2 inwards = isPortrait ? Vec2(0, more) : Vec2(more, 0);
    const bool movesLow = !isPortrait || IsDoubleEnded, movesHigh = isPortrait || IsDoubleEnded;
    transform.SetOffsets(transform.OffsetMin() + inwards * float(movesLow),
                         transform.OffsetMax() - inwards * float(movesHigh));
}

void ReverseMark::Created() {
    if (Graphic* picture = object.Get<Graphic>()) picture->isOutsideMasks = true;
}

}  // namespace framework
