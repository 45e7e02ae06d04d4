#include "framework/screens/event_listener.h"

#include "engine/ui/hit_area.h"

#include <algorithm>

namespace framework {

/// A place where nothing is drawn is hit as a whole; but if something in it takes taps, only there. A template that
/// wants both gives it a HitArea.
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
    return has(kind) || has(PointerKind::BeginDrag) || has(PointerKind::EndDrag);  // else there is no drag at all
}

}  // namespace framework
