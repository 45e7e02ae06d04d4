#include "watersort/extras/sticks/main_fun_stick_model_ui.h"

#include "engine/render/texture.h"
#include "framework/language/lang_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/sticks/stick_level_control.h"

namespace watersort {

/// The dust floats in the light of the window, wherever the height of the screen puts that.
void MainFun_StickModelUI::OpenLater() {
    constexpr float windowPixels = 300;
    if (const TexturePtr& picture = imgBg->GetTexture(); picture && picture->Height() > 0)
        Get("objBgEff")
            ->transform.SetAnchoredPosition({0, imgBg->transform.Height() * windowPixels / float(picture->Height())});
}

void MainFun_StickModelUI::Refresh() {
    MainFunUI::Refresh();
    tip.Cancel();
    Get("objStickModelTip")->SetActive(false);
    if (StickLevelControl::Instance().IsGuiding()) tip.Run(&MainFun_StickModelUI::ShowTip, this);
}

/// Once, in the player's first level.
Task<> MainFun_StickModelUI::ShowTip() {
    StickLevelControl::Instance().EndGuide();
    Get<Text>("texStickModel")->SetWords(LangModule::Get("StickLevel_FShowTip01"));
    Get("objStickModelTip")->SetActive(true);
    co_await RealSeconds(Setting().afterHideStickTip);
    Get("objStickModelTip")->SetActive(false);
}

void MainFun_StickModelUI::CloseBefore() {
    tip.Close();
    MainFunUI::CloseBefore();
}

}  // namespace watersort
