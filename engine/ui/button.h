#pragma once
#include "engine/core/handlers.h"
#include "engine/motion/tween.h"
#include "engine/ui/control.h"

namespace engine {

/// A button. It is drawn a little lower while it is held down, but the area that takes taps doesn't move.
class Button : public Control {
public:
    Handlers<> clicked;

    /// Presses the button from code, even if the player can't.
    void Click();

    /// Marks a button that leaves the current screen. The back key presses it as long as nothing covers it.
    bool leadsBack = false;
    /// Called for the back key. Presses the topmost button with `leadsBack`, or returns false if there is none.
    static bool PressBack();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

protected:
    void CopyFrom(const Component& source, const CopyMap& copies) override;
    void Disabled() override;
    /// Called for each press, before `clicked`.
    virtual void Pressed() {}

private:
    void Sink(bool isHeld);

    float sunk = 0;  ///< 0: not pressed, 1: all the way down
    Tween sinking;
};

}  // namespace engine
