#pragma once
#include "engine/core/handlers.h"
#include "engine/motion/tween.h"
#include "engine/ui/control.h"

namespace engine {

/// Something to press. It sinks a little while a release would press it; the area that takes the tap stays where it
/// is.
class Button : public Control {
public:
    Handlers<> clicked;

    /// As if it had been pressed by hand.
    void Click();

    /// It leads out of where the player is: the back key presses it as long as it lies in front.
    bool leadsBack = false;
    /// What the back key does. False when no button in front leads back.
    static bool PressBack();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

protected:
    void CopyFrom(const Component& source, const CopyMap& copies) override;
    void Disabled() override;
    /// What a press does besides telling `clicked`, and before that.
    virtual void Pressed() {}

private:
    void Sink(bool isHeld);

    float sunk = 0;  ///< from 0, as it stands, to 1, all the way down
    Tween sinking;
};

}  // namespace engine
