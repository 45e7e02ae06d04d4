/*
 * Links a scroll bar's handle with its content in both directions: dragging sends a ratio to the
 * IScrollBarCtrl, and the content reports its own scrolling through SetValue(). Distances are
 * measured from the end where the bar begins, and Sign() turns them into canvas coordinates.
 */
#include "common/spare/scroll_bar.h"

#include <algorithm>
#include <cmath>

namespace common {

void ScrollBarAutoRaw::Enabled() {
    if (auto* content = objScrollRect ? objScrollRect->Get<IScrollBarCtrl>() : nullptr)
        content->SetScrollBar(*this);
    else
        Console::Error("Error:滑动区域必须有继承接口IScrollBarCtrl的组件！！！");
}

float ScrollBarAutoRaw::SlideRange() const {
    // Stays at 0 if the handle is longer than its parent.
    return object.Parent() ? std::max(object.Parent()->transform.Height() - barLength, 0.f) : 0;
}

void ScrollBarAutoRaw::SetRectInspectorByDirection() {
    const Vec2 end(.5f, direction == SliderDirection::TopToBottom ? 1 : 0);
    transform.SetPivot(end);
    transform.SetAnchor(end);
    transform.SetSize({object.Parent() ? object.Parent()->transform.Width() : transform.Width(), barLength});
    transform.SetAnchoredPosition(Vec2(0));
}

void ScrollBarAutoRaw::Place(float way) {
    transform.SetAnchoredPosition({0, std::clamp(way, 0.f, SlideRange()) * Sign()});
}

void ScrollBarAutoRaw::SetValue(float ratio) {
    if (!isHeld) Place(ratio * SlideRange());
}

bool ScrollBarAutoRaw::Handles(PointerKind kind) const {
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag;
}

void ScrollBarAutoRaw::OnPointer(PointerKind kind, const PointerEvent& event) {
    // While this is set, SetValue() can't move the handle away from the pointer.
    isHeld = kind != PointerKind::EndDrag;
    if (kind == PointerKind::BeginDrag) held = transform.AnchoredPosition().y * Sign();
    if (kind != PointerKind::Drag) return;
    // Not clamped, so the handle waits for the pointer to come back: with a range of 300, going
    // from 340 to 320 leaves it at 300.
    held += event.canvasMovement.y * Sign();
    Place(held);
    auto* content = objScrollRect ? objScrollRect->Get<IScrollBarCtrl>() : nullptr;
    if (!content) return Console::Error("Error：滑动控制区域为空！！！");
    if (SlideRange() > 0) content->SetContentValue(std::abs(transform.AnchoredPosition().y) / SlideRange());
}

}  // namespace common
