#include "common/widgets/dynamic_resolution.h"

#include "engine/application/renderer.h"
#include "engine/platform/window.h"

#include <algorithm>

namespace common {

namespace {
constexpr float lowRate = 45;
constexpr int patience = 5, forgotten = 3;  ///< slow periods before a step, and those that don't count for the next
constexpr int steps = 3;                    ///< each lowers the resolution by a tenth
}  // namespace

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
    // The frame rate can't be higher than the refresh rate of the screen.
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
    if (++quick < quickNeeded) return;
    quick = 0;
    // If a device is quick only at a lower resolution, a higher one is tried less and less often.
    quickNeeded = step > 0 ? quickNeeded * 2 : leastQuickNeeded;
    if (step > 0) SetStep(step - 1);
}

void DynamicResolution::SetStep(int to) {
    step = to;
    Renderer::Instance().scale = 1 - .1f * float(step);
    Console::Info("根据帧率调整分辨率 {}%", 100 - 10 * step);
}

}  // namespace common
