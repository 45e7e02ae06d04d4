#pragma once
#include "engine/ui/button.h"
#include "framework/screens/event_listener.h"

#include <type_traits>

namespace framework {

// Functions that bind the handlers of a view to its elements. Values behind the handler are passed to it:
//
//     AddClick(btnExit, Bind<&SettingUI::CloseSelf>(this));
//     AddClick(btnTab[i], Bind<&SettingUI::ShowTab>(this), i);
//
// A button calls all handlers that were bound to it. Any other element (an image, a text, an empty area) calls only the
// last one. If the template lacks the element, nothing happens.

namespace detail {
/// Sends the message "GF_UIButtonClick" for a button that was clicked.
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
            if (!action) return;  // the view that bound it is gone, and its button is reused
            action(values...);
            detail::SendClicked(button);
        }));
    } else {
        detail::Listen(target, PointerKind::Click, action, values...);
    }
}
/// Calls the handler with the value and the pointer event when the element is clicked. Don't use it for buttons:
/// disabled ones would call the handler too.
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
/// Calls the handler when the pointer enters the element, even while another element is held.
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

/// Calls the handler with the new value when a slider, a toggle, a list, a choice or a text has changed.
template <class Widget, class... Args>
void AddChange(const Ref<Widget>& widget, Delegate<void(Args...)> action) {
    if (widget) widget->changed.Add(std::move(action));
}

}  // namespace framework
