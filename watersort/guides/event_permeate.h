#pragma once
#include "engine/scene/component.h"
#include "engine/ui/pointer.h"
#include "watersort/watersort.h"

namespace watersort {

/// The hole in the dark of a guide: a touch that falls through it reaches the target, and nothing else.
class EventPermeate : public Component, public PointerHandler {
public:
    Ref<Object> target;

    /// Hands the event on if the target lies under the pointer.
    void PassEvent(PointerKind kind, const PointerEvent& event) const;

private:
    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;
};
DESCRIBE(EventPermeate)

}  // namespace watersort
