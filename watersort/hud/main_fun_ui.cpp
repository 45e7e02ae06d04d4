/*
 * Connects the level screen with the tubes, the level's data and the background skin. OnCreate
 * sets up the restart button and the background, Refresh loads the tubes of the current level into
 * objMid, and CloseBefore gives them back to CupCtrl.
 */
#include "watersort/hud/main_fun_ui.h"

#include "engine/motion/animation.h"
#include "framework/language/lang_module.h"
#include "framework/screens/screen.h"
#include "watersort/levels/level_control.h"
#include "watersort/skins/bg_skin_control.h"
#include "watersort/tubes/cup_ctrl.h"

namespace watersort {

void MainFunUI::InitializeComponent() {
    objMid = Get("objMid");
    btnRestart = Get("btnRestart");
    btnSetting = Get("btnSetting");
    imgBg = Get<RawImage>("imgBg");
    texLevel = Get<Text>("texLevel");
}

void MainFunUI::OnCreate() {
    btnSetting->SetActive(false);
    AddClick(Ref<Button>(btnRestart->Get<Button>()), Bind<&MainFunUI::Restart>(this));
    BgSkinControl::Instance().AddRefreshSkinAction(Bind<&MainFunUI::ShowBackground>(this));
    ShowBackground();
    if (Animation* entrance = sceneObject->Get<Animation>()) entrance->Play();
}

void MainFunUI::Refresh() {
    LevelControl& levels = LevelControl::Instance();
    // Without tubes there is nothing to play, so the mode is left and the level text stays as it
    // is.
    if (!CupCtrl::Instance().LoadLevelCups(*objMid.Get())) return levels.ExitModel(true, false, false);
    texLevel->SetWords(LangModule::GetFormat("MainFunUI_Level", {std::to_string(levels.CurModelLevelIndex())}));
}

void MainFunUI::CloseBefore() { CupCtrl::Instance().RecycleCups(); }

void MainFunUI::ShowBackground() {
    BgSkinControl::Instance().SetCurBgSprite(Bind<&MainFunUI::OnBackgroundLoaded>(this));
}

void MainFunUI::OnBackgroundLoaded(ResourcesInfo& background) {
    // If the background isn't loaded, the image keeps the texture it had.
    if (background.IsLoaded()) imgBg->SetTexture(background.LoadTexture());
}

void MainFunUI::Restart() {
    LevelControl& levels = LevelControl::Instance();
    levels.Data().isOncePassLv = false;
    levels.RecodeCurRestartNum();
    levels.InitStepData();
    // Resets the tubes that are already there instead of loading the level again through Refresh.
    CupCtrl::Instance().ResetAllCups();
}

}  // namespace watersort
