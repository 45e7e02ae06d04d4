#include "watersort/extras/sticks/main_fun_stick_model_ui.h"

#include "engine/render/texture.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/player/levels/level_control.h"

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
    if (TakeTip()) tip.Run(&MainFun_StickModelUI::ShowTip, this);
}

bool MainFun_StickModelUI::TakeTip() {
    LevelControl& levels = LevelControl::Instance();
    if (levels.CurLevelModelType == LevelModelType::NormalModel) {
        if (std::exchange(levels.Data().isHaveShowStickModel, true)) return false;
        DataManagerPool::Instance().SaveSoon();
        return true;
    }
    if (!StickLevelControl::Instance().IsGuiding()) return false;
    StickLevelControl::Instance().EndGuide();
    return true;
}

Task<> MainFun_StickModelUI::ShowTip() {
    const bool isOnPath = LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel;
    Get<Text>("texStickModel")->SetWords(LangModule::Get(isOnPath ? "StickLevel_FShowTip01" : "StickLevel_FShowTip02"));
    Get("objStickModelTip")->SetActive(true);
    co_await RealSeconds(Setting().afterHideStickTip);
    Get("objStickModelTip")->SetActive(false);
}

void MainFun_StickModelUI::CloseBefore() {
    tip.Close();
    MainFunUI::CloseBefore();
}

}  // namespace watersort
