/*
 * Implements the pop-ups that explain a feature with a demonstration. The base class drives them:
 * after the opening animation it asks Shown() which demonstration to load and
 * RegisterGuideClicks() which buttons to connect, and CloseBefore takes the board down again.
 * Derived classes override these steps and read their arguments in OnCreate, before the
 * demonstration needs them.
 */
#include "watersort/level/guides/item_use_guide_ui.h"

#include "common/widgets/watched_videos.h"
#include "engine/application/application.h"
#include "engine/ui/text.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/pause/pause_hold.h"
#include "framework/screens/clicks.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/skins/com_effect_skin_control.h"

namespace watersort {

// ---- the tap, and the common parts

ItemUseGuideUI::Demo ItemUseGuideUI::Shown() const { return {Setting().tapGuideAnimDataID, GuideAnimType::TapGuide}; }

void ItemUseGuideUI::OpenLater() {
    CupCtrl::Instance().PutDown();
    UtilityPopUIBase::OpenLater();
}

void ItemUseGuideUI::AfterOpenAnim() {
    const Demo demo = Shown();
    ItemUseGuideUICtrl::Instance().LoadGuideDataCups(*Get("objGIF").Get(), demo.id, demo.type);
    AddClick(Get("imgMask"), Bind<&ItemUseGuideUI::CloseSelf>(this));
    AddClick(Get<Button>("btnExit"), Bind<&ItemUseGuideUI::OnCloseClick>(this));
    RegisterGuideClicks();
}

void ItemUseGuideUI::RegisterGuideClicks() {
    AddClick(Get<Button>("btnCancel"), Bind<&ItemUseGuideUI::OnCloseClick>(this));
    AddClick(Get<Button>("btnUseItem"), Bind<&ItemUseGuideUI::OnUseClick>(this));
}

void ItemUseGuideUI::OnCloseClick() {
    CLog::Log("关闭界面");
    CloseSelf();
}

void ItemUseGuideUI::OnUseClick() {
    CloseSelf();
    MainFunUICtrl::Instance().tapItemControl.UseAfterGuide();
}

void ItemUseGuideUI::CloseBefore() {
    // The demonstration must end first, because the level isn't checked for a way to win while one
    // is shown.
    ItemUseGuideUICtrl::Instance().ClosePropGuideUI();
    MainFunUICtrl::Instance().CheckCurLevelIsHaveWay();
}

// ---- quick finish

ItemUseGuideUI::Demo QuickPassPopUI::Shown() const {
    return {Setting().quickPassAnimDataID, GuideAnimType::QucikPassGuide};
}

void QuickPassPopUI::RegisterGuideClicks() {
    // The same button switches the feature on in an offer, and otherwise merely closes the pop-up.
    AddClick(Get<Button>("btnUseItem"),
             isOffer ? Bind<&QuickPassPopUI::SwitchOn>(this) : Bind<&QuickPassPopUI::OnCloseClick>(this));
}

void QuickPassPopUI::SwitchOn() {
    LevelControl::Instance().Data().isOpenQuickPassLv = true;
    // The hint in the level has served its purpose once the feature is on. The level's screen may
    // be absent.
    if (MainFunUI* level = MainFunUICtrl::Instance().View()) level->StopQuickPassGuide();
    DataManagerPool::Instance().SaveSoon();
    OnCloseClick();
}

void QuickPassPopUI::OnCreate() {
    ItemUseGuideUI::OnCreate();
    isOffer = GetArg<bool>();
    if (isOffer) {
        Get<Text>("texTip")->SetWords(LangModule::Get("QuickPass_Offer"));
        Get<Text>("texUseItem")->SetWords(LangModule::Get("QuickPass_On"));
    }
    // A paused level has a time scale of 0, which would freeze the demonstration too.
    Application::Instance().timeScale = 1;
}

void QuickPassPopUI::CloseBefore() {
    // The pause may have begun or ended while the pop-up was open, so the scale follows the holds
    // that exist now instead of an earlier value.
    Application::Instance().timeScale = PauseHold::IsOn() ? 0 : 1;
    ItemUseGuideUI::CloseBefore();
}

// ---- three times the speed

void ThreeRatioPopUI::Refresh() {
    constexpr int secondsPerMinute = 60;
    // 600 seconds are shown as 10 minutes.
    const std::string minutes = std::to_string(Setting().ThreeRatioTime / secondsPerMinute);
    Get<Text>("texDec")->SetWords(LangModule::GetFormat("ThreeRatioPop_Desc", {minutes}));
}

ItemUseGuideUI::Demo ThreeRatioPopUI::Shown() const {
    return {Setting().threeRatioAnimDataID, GuideAnimType::ThreeRatioGuide};
}

void ThreeRatioPopUI::RegisterGuideClicks() {
    AddWatched(Get<UIVideoBtn>("btnOpenThreeRatio"), *this, [](const Ref<ThreeRatioPopUI>& self) {
        // The time is added before `self` is tested: a player who has watched the video gets it
        // even if the pop-up is gone by then.
        ThreeRatioUIControl::Instance().AddTimeCount(Setting().ThreeRatioTime);
        if (self) self->CloseSelf();
    });
}

// ---- a completion effect

void ComEffPreViewPopUI::OnCreate() {
    ItemUseGuideUI::OnCreate();
    // Set before AfterOpenAnim loads the board, so the demonstration runs with the chosen effect
    // from its start.
    ComEffectSkinControl::Instance().previewed = GetArg<int>();
}

ItemUseGuideUI::Demo ComEffPreViewPopUI::Shown() const {
    return {Setting().comEffPreViAnimDataID, GuideAnimType::ComEffPreView};
}

// Doesn't call the base class, so no check of the level follows. The effect is reset only after
// the board is closed.
void ComEffPreViewPopUI::CloseBefore() {
    ItemUseGuideUICtrl::Instance().ClosePropGuideUI();
    ComEffectSkinControl::Instance().previewed = 0;
}

}  // namespace watersort
