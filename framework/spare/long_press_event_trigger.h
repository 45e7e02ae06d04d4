#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/pointer.h"
#include "framework/framework.h"

namespace framework {

/// Distinguishes long presses from clicks. A press is reported only as one of them.
class LongPressEventTrigger : public Component, public PointerHandler {
public:
    float durationThreshold = .7f;  ///< seconds of game time after which a press is long

    Handlers<> onLongPress, onClick;

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    void Step(float seconds) override;
    void Disabled() override { press = Press::None; }

    enum class Press { None, Held, Fired };
    Press press = Press::None;
    double pressStartTime = 0;
};
DESCRIBE(LongPressEventTrigger, durationThreshold)

}  // namespace framework
