/*
 * Shows the pop-up with a banner and a celebration that lasts until it closes.
 */
#include "watersort/home/menu/first_pass_level_ui.h"

#include "common/widgets/banner.h"
#include "framework/screens/clicks.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void FirstPassLevelUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    // Marked on opening, not on closing, so the pop-up already counts as shown while it is still
    // on the screen.
    LevelControl::Instance().Data().isHaveShowOncePassPop = true;
    Banner::Instance().ShowWith(sceneObject);
    celebration.SetEffectTypeId(AdjustToolMono::Instance().isOpenIOS_CSK ? 1014 : 1008);
    celebration.PlayEffect({.parent = sceneObject.Get()});
}

void FirstPassLevelUI::AfterOpenAnim() {
    // Connected after the opening animation, so an early tap on the mask doesn't close the pop-up
    // through this handler.
    Get<Button>("imgMask")->clicked.Add(Bind<&FirstPassLevelUI::CloseSelf>(this));
}

void FirstPassLevelUI::CloseBefore() { celebration.CloseEffect(); }

}  // namespace watersort
