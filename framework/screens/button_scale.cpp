/*
 * Pointer events update isPressed and isHovered, and ScaleBy moves the target towards the scale
 * that fits them. All scales are multiples of restScale, which Created reads once from the target.
 */
#include "framework/screens/button_scale.h"

#include "engine/ui/control.h"

namespace framework {

void ButtonScale::Created() {
    if (!tweenTarget) tweenTarget = &object;
    const Vec3 scale = tweenTarget->transform.Scale();
    if (scale != Vec3(0)) restScale = scale;  // a scale of 0 only hides the object
}

/// Resets the scale, since hidden objects don't get the events that would do it.
void ButtonScale::Disabled() {
    for (const PointerKind kind : {PointerKind::Up, PointerKind::Exit}) OnPointer(kind, {});
}

Tween ButtonScale::ScaleBy(Vec3 factor, float seconds) {
    if (!tweenTarget) return {};
    // Starting from restScale keeps repeated presses from adding up: a rest scale of 2 and a
    // factor of .8 give 1.6, whatever the current scale is.
    return ScaleTo(*tweenTarget.Get(), restScale * factor, seconds).Eased(Ease::InOutQuad);
}

bool ButtonScale::Handles(PointerKind kind) const {
    return kind == PointerKind::Down || kind == PointerKind::Up || kind == PointerKind::Enter ||
           kind == PointerKind::Exit;
}

void ButtonScale::OnPointer(PointerKind kind, const PointerEvent&) {
    if (kind == PointerKind::Enter || kind == PointerKind::Exit) {
        isHovered = kind == PointerKind::Enter;
        // While pressed, hovering is only recorded; the release then picks the right scale through
        // Unpressed.
        if (showHover && !isPressed) ScaleBy(Unpressed(), hoverDuration);
        return;
    }
    if (IsRepeating) return;
    const auto* control = object.Get<Control>();
    // A control that can't be used doesn't count as pressed.
    const bool wasPressed = std::exchange(isPressed, kind == PointerKind::Down && (!control || control->CanBeUsed()));
    if (showPressed && isPressed != wasPressed) ScaleBy(isPressed ? pressedScale : Unpressed(), pressedDuration);
}

void ButtonScale::OnHold() {
    // Calls during a running pulse are dropped, so fast repeats don't restart it.
    if (!IsRepeating || pulse.IsRunning()) return;
    pulse = ScaleBy(pressedScale, pressedDuration / 2).Yoyo(2);
}

}  // namespace framework
