/*
 * Grows, shrinks and pulses a button in place. Both methods first stop the tweens still running on
 * the object, so that an older animation can't go on changing its scale.
 */
#include "sorting/level/hud/tool_button.h"

#include "engine/motion/tween.h"
#include "engine/ui/alpha_group.h"

namespace sorting {

void ToolButton::Show(bool shown, bool isAnimated) {
    // A call without animation goes through even if the state seems unchanged, because isShown
    // starts as true whatever the object looks like.
    if (!button || (isShown == shown && isAnimated)) return;
    isShown = shown;
    button->GetOrAdd<AlphaGroup>().usable = shown;  // a button that disappears can't be pressed any more
    StopTweensOf(*button.Get());
    if (shown) button->SetActive(true);
    const Delegate<void()> settle(button.Get(), [object = button, shown] { object->SetActive(shown); });
    if (isAnimated) {
        ScaleTo(*button.Get(), shown ? 1 : 0, shown ? .25f : .12f)
            .Eased(shown ? Ease::OutBack : Ease::InQuad)
            .Then(settle);
    } else {
        button->transform.SetScale(shown ? 1 : 0);
        settle();
    }
}

void ToolButton::Nudge() {
    StopTweensOf(*button.Get());
    button->transform.SetScale(1);  // it may still be growing
    PunchScale(*button.Get(), .25f, .4f, 2);
}

}  // namespace sorting
