#include "framework/screens/event_listener.h"

#include "engine/ui/hit_area.h"

#include <algorithm>

namespace framework {

/// An object that draws nothing itself takes taps in its whole area, unless an element inside takes taps. A template
/// that needs both must add a HitArea.
EventListener& EventListener::Get(Object& object) {
    if (Graphic* graphic = object.Get<Graphic>())
        graphic->takesTaps = true;
    else if (std::ranges::none_of(object.GetAll<Graphic>(), &Graphic::takesTaps))
        object.Add<HitArea>();
    return object.GetOrAdd<EventListener>();
}

bool EventListener::Handles(PointerKind kind) const {
    const auto has = [this](PointerKind each) { return bool(handlers[size_t(each)]); };
    if (kind != PointerKind::Drag) return has(kind);
    return has(kind) || has(PointerKind::BeginDrag) || has(PointerKind::EndDrag);  // otherwise no drag would begin
}

}  // namespace framework
