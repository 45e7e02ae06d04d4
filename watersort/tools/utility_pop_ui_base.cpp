/*
 * Hides the content of a pop-up on creation; OpenLater then starts the scaling animation and
 * passes it AfterOpenAnim as the callback.
 */
#include "watersort/tools/utility_pop_ui_base.h"

#include "common/widgets/utility_ways.h"
#include "watersort/tools/utility_helper.h"

namespace watersort {

void UtilityPopUIBase::OnCreate() {
    UtilityHelper::ChangeFont(sceneObject);
    obj->SetActive(false);
}

void UtilityPopUIBase::OpenLater() {
    constexpr bool stopsWithTheGame = false;
    UtilityWays::UI_scaleShow(*obj.Get(), Bind<&UtilityPopUIBase::AfterOpenAnim>(this), stopsWithTheGame);
}

}  // namespace watersort
