/*
 * Brings presses by pointer, code and back key together in Click(), and lowers the button while it
 * is held. The tween starts at the present `sunk`, so a quick release turns round without a jump.
 */
#include "engine/ui/button.h"

#include "engine/ui/draw_list.h"

#include <ranges>

namespace engine {

namespace {
constexpr float sinkDepth = 8, sinkFactor = .97f, downSeconds = .07f, upSeconds = .14f;
}

void Button::Click() {
    const Ref<Button> self = this;
    Pressed();
    // Pressed() may destroy the button, and then `clicked` is gone too.
    if (self) clicked();
}

bool Button::PressBack() {
    DrawList& list = DrawList::Instance();
    list.Refresh();
    // Later entries are drawn on top, so the search starts at the end.
    for (const DrawList::Entry& entry : std::views::reverse(list.Entries())) {
        Button* button = entry.graphic->object.Get<Button>();
        if (!button || !button->leadsBack || !button->CanBeUsed()) continue;
        if (!PointerEvents::Instance().Reaches(button->object)) continue;
        button->Click();
        return true;
    }
    return false;
}

void Button::CopyFrom(const Component& source, const CopyMap& copies) {
    Control::CopyFrom(source, copies);
    leadsBack = static_cast<const Button&>(source).leadsBack;
}

bool Button::Handles(PointerKind kind) const { return kind <= PointerKind::Click; }

void Button::OnPointer(PointerKind kind, const PointerEvent& event) {
    // This comes before CanBeUsed(), so that a button that is disabled while held still rises.
    if (kind == PointerKind::Up || kind == PointerKind::Exit) return Sink(false);
    if (!CanBeUsed()) return;
    if (kind == PointerKind::Down || (kind == PointerKind::Enter && event.pressed.Get() == &object))
        Sink(true);
    else if (kind == PointerKind::Click)
        Click();
}

void Button::Disabled() {
    KillTween(sinking);
    sunk = 0;
    transform.SetSink(0, 1);
}

void Button::Sink(bool isHeld) {
    if (!isHeld && sunk == 0 && !sinking.IsRunning()) return;
    KillTween(sinking);
    const auto show = [this](float share) {
        sunk = share;
        // A share of .5 means 4 units lower and a scale of .985.
        transform.SetSink(share * sinkDepth, 1 - share * (1 - sinkFactor));
    };
    sinking = Change(*this, sunk, isHeld ? 1.f : 0.f, isHeld ? downSeconds : upSeconds, show)
                  .Eased(isHeld ? Ease::OutQuad : Ease::OutBack)
                  .OnRealTime();
}

}  // namespace engine
