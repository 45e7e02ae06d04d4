/*
 * Turns the pointer's place along the slider into a value, and shows that value through the fill
 * and the knob. Pointer, code and range changes all pass through SetValue(), the one place that
 * calls `changed`.
 */
#include "engine/ui/slider.h"

#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

#include <algorithm>
#include <cmath>

namespace engine {

float Slider::Share() const { return max > min ? (value - min) / (max - min) : 0; }

float Slider::Allowed(float wanted) const {
    // std::clamp needs an upper bound that isn't below the lower one; a reversed range yields
    // `min`.
    return std::clamp(isWhole ? std::round(wanted) : wanted, min, std::max(min, max));
}

void Slider::SetRange(float least, float most, bool onlyWhole) {
    min = least;
    max = most;
    isWhole = onlyWhole;
    SetValue(value);
    // SetValue() returns early if the value stays the same, but its share may differ: 5 moves from
    // .5 to .25 when the range grows from 0-10 to 0-20.
    ShowValue();
}

void Slider::SetValue(float newValue) {
    newValue = Allowed(newValue);
    if (newValue == value) return;
    value = newValue;
    ShowValue();
    changed(value);
}

void Slider::ShowValue() {
    if (object.ChildCount() > 0)
        if (Image* filled = object.Child(0).Get<Image>()) filled->SetFill(Share());
    if (object.ChildCount() < 2) return;
    // The middle of the knob lies at the value, wherever its pivot is. The anchor keeps it there when the size changes.
    Transform& knob = object.Child(1).transform;
    knob.SetAnchors({Share(), knob.AnchorMin().y}, {Share(), knob.AnchorMax().y});
    // A knob 40 wide with its pivot at the left edge is shifted by -20.
    knob.SetAnchoredPosition({(knob.Pivot().x - .5f) * knob.Width(), knob.AnchoredPosition().y});
}

bool Slider::Handles(PointerKind kind) const {
    // BeginDrag is claimed although OnPointer() ignores it; otherwise a parent that handles it,
    // such as a Scroll, would get the drag.
    return kind == PointerKind::Down || kind == PointerKind::BeginDrag || kind == PointerKind::Drag;
}

void Slider::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (kind == PointerKind::BeginDrag || !CanBeUsed() || transform.Width() <= 0) return;
    const Vec2 point = Canvas::ToRect(object, event.position);
    SetValue(min + (max - min) * (point.x - transform.Rect().min.x) / transform.Width());
}

void Slider::CopyFrom(const Component& source, const CopyMap& copies) {
    Control::CopyFrom(source, copies);
    const Slider& other = static_cast<const Slider&>(source);
    min = other.min;
    max = other.max;
    value = other.value;
    isWhole = other.isWhole;
}

}  // namespace engine
