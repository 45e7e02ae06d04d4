#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/pointer.h"
#include "framework/framework.h"

namespace framework {

/// Shrinks an object while it is pressed, and optionally enlarges it under the pointer. Buttons shrink by themselves.
class ButtonScale : public Component, public PointerHandler {
public:
    Ref<Object> tweenTarget;   ///< the object to scale; by default the one with this component
    bool IsRepeating = false;  ///< ignores presses, and pulses each time OnHold is called
    bool showHover = false, showPressed = true;
    Vec3 hoverScale{1}, pressedScale{.8f};  ///< relative to the normal scale
    float hoverDuration = .2f, pressedDuration = .1f;

    /// Plays a short pulse, for a held button that repeats its action.
    void OnHold();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    void Created() override;
    void Disabled() override;
    Vec3 Unpressed() const { return showHover && isHovered ? hoverScale : Vec3(1); }
    Tween ScaleBy(Vec3 factor, float seconds);

    Vec3 restScale{1};
    Tween pulse;
    bool isPressed = false, isHovered = false;
};
DESCRIBE(ButtonScale, tweenTarget, IsRepeating, showHover, showPressed, hoverScale, pressedScale, hoverDuration,
         pressedDuration)

}  // namespace framework
