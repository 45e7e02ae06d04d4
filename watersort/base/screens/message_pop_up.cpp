/*
 * Shows the banner when the pop-up is created, but binds the clicks only after the panel has grown
 * in.
 */
#include "watersort/base/screens/message_pop_up.h"

#include "common/widgets/banner.h"
#include "framework/screens/clicks.h"

namespace watersort {

void MessagePopUp::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
}

void MessagePopUp::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&MessagePopUp::Leave>(this));
    AddClick(Get<Button>(largeButton), Bind<&MessagePopUp::OnLargeButton>(this));
    AddClick(Ref<Object>(sceneObject->FindBelow("imgMask")), Bind<&MessagePopUp::CloseSelf>(this));
}

// A tap on the background calls CloseSelf() directly, so it doesn't run overrides of this method.
void MessagePopUp::Leave() { CloseSelf(); }

}  // namespace watersort
