/*
 * Starts a tween for the chosen animation and then waits for as long as that tween was told to
 * last.
 */
#include "framework/screens/ui_anim.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"

namespace framework {

namespace {
constexpr float inSeconds = .5f, fadeOutSeconds = .35f, scaleOutSeconds = .2f;
}

Task<> UIAnim(Ref<Object> target, EUIAnim anim) {
    if (!target) co_return;
    Object& object = *target.Get();
    if (anim == EUIAnim::FadeOut || anim == EUIAnim::ScaleOut) StopTweensOf(object);  // it may still be opening
    float seconds = inSeconds;
    switch (anim) {
        case EUIAnim::FadeIn:
            // The tween runs from 0 to the present value, so a lower alpha left by an earlier fade
            // would become its end.
            object.GetOrAdd<AlphaGroup>().alpha = 1;
            FadeTo(object, 0, seconds).From().OnRealTime();
            break;
        case EUIAnim::FadeOut:
            seconds = fadeOutSeconds;
            // The alpha isn't reset here, so a screen closed while still opening fades on from
            // where it is.
            object.GetOrAdd<AlphaGroup>();
            FadeTo(object, 0, seconds).OnRealTime();
            break;
        case EUIAnim::ScaleIn: ScaleTo(object, 0, seconds).From().Eased(Ease::OutBack).OnRealTime(); break;
        case EUIAnim::ScaleOut:
            seconds = scaleOutSeconds;
            ScaleTo(object, 0, seconds).Eased(Ease::InBack).OnRealTime();
            break;
        // None and Customize end here without waiting.
        default: co_return;
    }
    co_await RealSeconds(seconds);
}

}  // namespace framework
