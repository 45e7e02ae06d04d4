/*
 * Base for messages that show the banner from their creation until they close. The clicks are
 * connected in AfterOpenAnim, so the buttons do nothing before it is called.
 */
#include "watersort/player/banner/message_pop_up.h"

#include "framework/screens/clicks.h"
#include "watersort/player/banner/banner.h"

namespace watersort {

void MessagePopUp::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().Show();
}

void MessagePopUp::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&MessagePopUp::Leave>(this));
    AddClick(Get<Button>(largeButton), Bind<&MessagePopUp::OnLargeButton>(this));
    // A click beside the message closes it directly and doesn't go through Leave, so changes to
    // Leave only affect the exit button.
    AddClick(Ref<Object>(sceneObject->FindBelow("imgMask")), Bind<&MessagePopUp::CloseSelf>(this));
}

void MessagePopUp::CloseBefore() { Banner::Instance().Hide(); }

void MessagePopUp::Leave() { CloseSelf(); }

}  // namespace watersort
