#pragma once
#include "engine/core/handlers.h"
#include "engine/motion/tween.h"
#include "engine/ui/control.h"

namespace engine {

/// A button. It sinks a little while releasing the pointer would press it. The area that takes taps doesn't move.
class Button : public Control {
public:
    Handlers<> clicked;

    /// Does the same as a press by the player.
    void Click();

    /// Marks a button that leaves the current screen. The back key presses it as long as nothing covers it.
    bool leadsBack = false;
    /// Called for the back key. Presses the topmost such button, or returns false if there is none.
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
