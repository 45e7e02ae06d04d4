#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/pointer.h"

namespace engine {

/// Something to press. It sinks a little while it is held, and greys with all that lies on it when it cannot be used.
class Button : public Component, public PointerHandler {
public:
    Handlers<> clicked;

    bool IsUsable() const { return isUsable; }
    void SetUsable(bool usable);
    /// As if it had been pressed by hand.
    void Click();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    bool isUsable = true;
};

}  // namespace engine
