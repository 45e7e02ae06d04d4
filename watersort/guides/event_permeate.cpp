#include "watersort/guides/event_permeate.h"

#include <algorithm>

namespace watersort {

void EventPermeate::PassEvent(PointerKind kind, const PointerEvent& event) const {
    if (!target) return;
    const std::vector<Object*> hits = PointerEvents::Instance().HitAll(event.position);
    if (std::ranges::any_of(hits, [this](const Object* hit) { return hit->IsBelow(*target.Get()); }))
        PointerEvents::Send(*target.Get(), kind, event);
}

bool EventPermeate::Handles(PointerKind kind) const {
    return kind == PointerKind::Down || kind == PointerKind::Up || kind == PointerKind::Click ||
           kind == PointerKind::Exit;
}

/// A press that began on the target ends there, wherever the finger is by then.
void EventPermeate::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (kind != PointerKind::Up) return PassEvent(kind, event);
    if (target) PointerEvents::Send(*target.Get(), kind, event);
}

}  // namespace watersort
