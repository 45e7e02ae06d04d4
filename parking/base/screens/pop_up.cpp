/*
 * Animates pop-ups with tweens on real time, and waits as long as the tweens take before a task
 * ends. Scaling starts at child 1, so the background at index 0 only fades. FullScreenPopUp
 * announces itself by message and then reuses the animations of PopUp.
 */
#include "parking/base/screens/pop_up.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/input_block.h"
#include "engine/ui/looks.h"
#include "parking/global_event_type.h"

namespace parking {

namespace {
constexpr float inSeconds = .2f, outSeconds = .12f;

// From makes the tween start at 0.7 and end at the scale the object already has. OutBack
// overshoots that scale slightly before it settles.
void Unfold(Object& object) {
    constexpr float folded = .7f;
    ScaleTo(object, folded, inSeconds).From().Eased(Ease::OutBack).OnRealTime();
}
}  // namespace

void PopUp::Show(const Ref<Object>& widget) {
    widget->SetActive(true);
    Unfold(*widget.Get());
}

// `widget` is taken by value because the coroutine needs it after the wait, when a reference could
// dangle.
Task<> PopUp::ShowLater(Ref<Object> widget, double seconds) {
    co_await RealSeconds(seconds);
    Show(widget);
}

void PopUp::PlayOpenAnimation(Object& object) {
    constexpr float darkening = .12f;
    // The fade below ends at the current alpha, so this must be 1 first. With an alpha of 0 left
    // by a closing fade, the object would stay invisible.
    object.GetOrAdd<AlphaGroup>().alpha = 1;
    FadeTo(object, 0, darkening).From().OnRealTime();
    for (int i = 1; i < object.ChildCount(); ++i) Unfold(object.Child(i));
}

Task<> PopUp::OpenAnimCustomize() {
    const InputBlock block;  // a finger in the yard may still be down
    PlayOpenAnimation(*sceneObject.Get());
    co_await RealSeconds(inSeconds);
}

Task<> PopUp::CloseAnimCustomize() {
    constexpr float folded = .9f;
    // Cuts off taps before the fade, so that a button can't be pressed while the pop-up
    // disappears.
    sceneObject->GetOrAdd<AlphaGroup>().taps = false;
    FadeTo(*sceneObject.Get(), 0, outSeconds).OnRealTime();
    for (int i = 1; i < sceneObject->ChildCount(); ++i)
        ScaleTo(sceneObject->Child(i), folded, outSeconds).Eased(Ease::InQuad).OnRealTime();
    co_await RealSeconds(outSeconds);
}

Task<> FullScreenPopUp::OpenAnimCustomize() {
    // This is a plain function, not a coroutine, so the message goes out at the call itself,
    // before the task is returned.
    MsgDispatcher::SendMessage(GlobalEventType::OnFullScreenUIOpen);
    return PopUp::OpenAnimCustomize();
}

Task<> FullScreenPopUp::CloseAnimCustomize() {
    MsgDispatcher::SendMessage(GlobalEventType::OnFullScreenUIClose);
    return PopUp::CloseAnimCustomize();
}

}  // namespace parking
