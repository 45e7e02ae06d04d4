#pragma once
#include "engine/ui/button.h"
#include "framework/screens/event_listener.h"

#include <type_traits>

namespace framework {

// How views bind what can be pressed. Values given behind the handler are handed to it:
//
//     AddClick(btnExit, Bind<&SettingUI::CloseSelf>(this));
//     AddClick(btnTab[i], Bind<&SettingUI::ShowTab>(this), i);
//
// A button tells everybody who was bound to it. Anything else, a picture, a text, a mere place, tells only the last
// one. Where a template lacks the widget nothing happens.

namespace detail {
/// Tells everybody else.
void SendClicked(const Ref<Button>& button);

inline Object& ObjectOf(Object& object) { return object; }
inline Object& ObjectOf(Component& component) { return component.object; }

template <class... Args, class... Values>
Delegate<void()> With(Tracked& owner, Delegate<void(Args...)> action, Values... values) {
    if constexpr (sizeof...(Args) == 0)
        return action;
    else
        return Delegate<void()>(&owner, [action, values...] { action(values...); });
}

template <class T, class... Args>
void Listen(const Ref<T>& target, PointerKind kind, const Delegate<void(Args...)>& action,
            std::type_identity_t<Args>... values) {
    if (!target) return;
    EventListener& listener = EventListener::Get(ObjectOf(*target.Get()));
    listener.On(kind) = EventListener::Handler(
        &listener, [handler = With(listener, action, values...)](const PointerEvent&) { handler(); });
}
}  // namespace detail

template <class T, class... Args>
void AddClick(const Ref<T>& target, const Delegate<void(Args...)>& action, std::type_identity_t<Args>... values) {
    if constexpr (std::is_base_of_v<Button, T>) {
        if (!target) return;
        target->clicked.Add(Delegate<void()>(target.Get(), [button = Ref<Button>(target.Get()), action, values...] {
            if (!action) return;  // the view that bound it is gone, and another one has its button
            action(values...);
            detail::SendClicked(button);
        }));
    } else {
        detail::Listen(target, PointerKind::Click, action, values...);
    }
}
/// Also tells where it was clicked. Not for buttons: also those that can't be used would be heard.
template <class T, class Value>
void AddClick(const Ref<T>& target, const Delegate<void(Value, const PointerEvent&)>& action,
              std::type_identity_t<Value> value) {
    if (!target) return;
    EventListener& listener = EventListener::Get(detail::ObjectOf(*target.Get()));
    listener.On(PointerKind::Click) =
        EventListener::Handler(&listener, [action, value](const PointerEvent& event) { action(value, event); });
}
template <class T, class... Args>
void AddDown(const Ref<T>& target, const Delegate<void(Args...)>& action, std::type_identity_t<Args>... values) {
    detail::Listen(target, PointerKind::Down, action, values...);
}
template <class T, class... Args>
void AddUp(const Ref<T>& target, const Delegate<void(Args...)>& action, std::type_identity_t<Args>... values) {
    detail::Listen(target, PointerKind::Up, action, values...);
}
/// The pointer comes over it, also while something else is held.
template <class T, class... Args>
void AddEnter(const Ref<T>& target, const Delegate<void(Args...)>& action, std::type_identity_t<Args>... values) {
    detail::Listen(target, PointerKind::Enter, action, values...);
}
template <class T, class... Args>
void AddExit(const Ref<T>& target, const Delegate<void(Args...)>& action, std::type_identity_t<Args>... values) {
    detail::Listen(target, PointerKind::Exit, action, values...);
}
template <class T, class... Args>
void AddDragEnd(const Ref<T>& target, const Delegate<void(Args...)>& action, std::type_identity_t<Args>... values) {
    detail::Listen(target, PointerKind::EndDrag, action, values...);
}

/// Somebody has moved a slider, a toggle, a list, a choice or a text: the handler gets what it stands at.
template <class Widget, class... Args>
void AddChange(const Ref<Widget>& widget, Delegate<void(Args...)> action) {
    if (widget) widget->changed.Add(std::move(action));
}

}  // namespace framework
