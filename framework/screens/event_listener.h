#pragma once
#include "engine/core/delegate.h"
#include "engine/ui/pointer.h"
#include "framework/framework.h"

#include <array>

namespace framework {

/// Hands the pointer events of its object on, each kind to one handler. Kinds without a handler go to what lies around
/// the object.
class EventListener : public Component, public PointerHandler {
public:
    using Handler = Delegate<void(const PointerEvent&)>;

    /// The listener of that object, which takes taps from now on.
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
