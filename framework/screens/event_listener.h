#pragma once
#include "engine/core/delegate.h"
#include "engine/ui/pointer.h"
#include "framework/framework.h"

#include <array>

namespace framework {

/// Passes the pointer events of its object on, with one handler for each kind. Events without a handler go to the
/// nearest parent that handles them.
class EventListener : public Component, public PointerHandler {
public:
    using Handler = Delegate<void(const PointerEvent&)>;

    /// Returns the listener of an object. Adds one if needed, and lets the object take taps.
    static EventListener& Get(Object& object);

    Handler& On(PointerKind kind) { return handlers[size_t(kind)]; }

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override {
        const Handler handler = On(kind);
        handler(event);
    }

private:
    std::array<Handler, size_t(PointerKind::Move) + 1> handlers;
};

}  // namespace framework
