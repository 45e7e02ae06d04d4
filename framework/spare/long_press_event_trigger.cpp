/*
 * Follows a press through one state. Down sets it to Held, and Step turns it into Fired once the
 * press outlasts durationThreshold. A click is reported unless the state is Fired.
 */
#include "framework/spare/long_press_event_trigger.h"

namespace framework {

bool LongPressEventTrigger::Handles(PointerKind kind) const {
    return kind == PointerKind::Down || kind == PointerKind::Up || kind == PointerKind::Exit ||
           kind == PointerKind::Click;
}

void LongPressEventTrigger::OnPointer(PointerKind kind, const PointerEvent&) {
    if (kind == PointerKind::Down) {
        press = Press::Held;
        pressStartTime = Frame::Current().time;
    } else if (kind == PointerKind::Click) {
        if (press != Press::Fired) onClick();
        press = Press::None;
    } else if (press == Press::Held) {
        // Fired is kept on release, so that the click after a long press is still recognised and
        // dropped.
        press = Press::None;  // the click, if there is one, comes after the release
    }
}

void LongPressEventTrigger::Step(float) {
    if (press != Press::Held || Frame::Current().time - pressStartTime <= durationThreshold) return;
    press = Press::Fired;
    onLongPress();
}

}  // namespace framework
