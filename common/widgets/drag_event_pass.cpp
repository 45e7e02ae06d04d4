/*
 * Lets a list inside another scrolling list give up drags that run across its own direction. The
 * direction is decided once, at BeginDrag; from then until EndDrag the events go to the outer list
 * and the object's own scrolling is switched off.
 */
#include "common/widgets/drag_event_pass.h"

#include "common/widgets/u_scroll_rect.h"
#include "engine/ui/scroll.h"

namespace common {

Direction DirectionOf(const PointerEvent& event, Direction otherwise) {
    const Vec2 way = glm::abs(event.position - event.pressPosition);
    // A tie, such as no movement at all, has no direction, so the caller decides.
    if (way.x == way.y) return otherwise;
    return way.x > way.y ? Direction::Horizontal : Direction::Vertical;
}

void PassDrag(const Ref<Object>& outer, PointerKind kind, const PointerEvent& event) {
    if (Object* receiver = PointerEvents::HandlerOf(outer.Get(), kind)) PointerEvents::Send(*receiver, kind, event);
}

bool UIDragEventPass::Handles(PointerKind kind) const {
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag;
}

void UIDragEventPass::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (kind == PointerKind::BeginDrag) HoldList(parentScroll && DirectionOf(event, m_direction) != m_direction);
    if (isPassing) PassDrag(parentScroll, kind, event);
    // Comes after passing the event on, because it clears isPassing and the outer list would miss
    // its EndDrag.
    if (kind == PointerKind::EndDrag) HoldList(false);
}

/// A list that is hidden during a drag gets no EndDrag, so the drag ends here for the outer list.
void UIDragEventPass::Disabled() {
    if (isPassing) PassDrag(parentScroll, PointerKind::EndDrag, {});
    HoldList(false);
}

void UIDragEventPass::HoldList(bool isHeld) {
    // Without this check, holding twice would save the switched-off state in couldScroll, and the
    // list would stay locked after the drag.
    if (isHeld == isPassing) return;
    isPassing = isHeld;
    bool* scrolls = ListSwitch();
    if (!scrolls) return;
    if (isHeld) couldScroll = *scrolls;
    *scrolls = !isHeld && couldScroll;
}

bool* UIDragEventPass::ListSwitch() const {
    if (UScrollRect* list = object.Get<UScrollRect>()) return &list->vertical;
    Scroll* list = object.Get<Scroll>();
    if (!list) return nullptr;
    return m_direction == Direction::Vertical ? &list->vertical : &list->horizontal;
}

}  // namespace common
