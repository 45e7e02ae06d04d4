#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/pointer.h"
#include "framework/framework.h"

namespace framework {

/// Lets something give way under the finger, and grow under the pointer if it is to. Buttons do so by themselves.
class ButtonScale : public Component, public PointerHandler {
public:
    Ref<Object> tweenTarget;   ///< itself, if nobody says otherwise
    bool IsRepeating = false;  ///< it only pulses, with each OnHold
    bool showHover = false, showPressed = true;
    Vec3 hoverScale{1}, pressedScale{.8f};  ///< factors on the scale at rest
    float hoverDuration = .2f, pressedDuration = .1f;

    /// A short pulse, for what is held and does its work again and again.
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
