/*
 * Opens a pop-up in steps: OnCreate() hides the panel, OpenLater() starts the animations, and
 * OnGrown() enables the panel and calls AfterOpenAnim(). The panel must be set before OnCreate(),
 * which already uses it.
 */
#include "watersort/base/screens/utility_pop_ui_base.h"

#include "common/base/utility_ways.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"

namespace watersort {

void UtilityPopUIBase::OnCreate() { obj->SetActive(false); }

void UtilityPopUIBase::OpenLater() {
    constexpr bool stopsWithTheGame = false;
    constexpr float darkening = .16f;
    Object* dark = sceneObject->FindBelow("imgMask");
    // The fade runs backwards, from transparent to the opacity set in the template.
    FadeTo(dark ? *dark : sceneObject->Child(0), 0, darkening).From().OnRealTime();
    // The buttons are disabled until AfterOpenAnim has bound them: a video started before that would not be paid.
    obj->GetOrAdd<AlphaGroup>().usable = false;
    UtilityWays::UI_scaleShow(*obj.Get(), Bind<&UtilityPopUIBase::OnGrown>(this), stopsWithTheGame);
}

void UtilityPopUIBase::OnGrown() {
    obj->Get<AlphaGroup>()->usable = true;
    AfterOpenAnim();
}

Task<> UtilityPopUIBase::CloseAnimCustomize() {
    constexpr float seconds = .14f, folded = .9f;
    // Taps are ignored from here on, so that no button can be pressed while the pop-up shrinks.
    sceneObject->GetOrAdd<AlphaGroup>().taps = false;
    ScaleTo(*obj.Get(), folded, seconds).Eased(Ease::InQuad).OnRealTime();
    FadeTo(*sceneObject.Get(), 0, seconds).Eased(Ease::InQuad).OnRealTime();
    // Waits as long as both animations take, so that closing doesn't cut them off.
    co_await RealSeconds(seconds);
}

}  // namespace watersort
