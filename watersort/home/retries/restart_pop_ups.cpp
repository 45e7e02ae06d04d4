/*
 * Leads the player from a stuck or running level through a confirmation to a restart.
 * RestartQuestion binds the buttons and holds the pause, and its subclasses decide what back and
 * restart do. GameEndPopUI opens GameRestartUI on top of itself, which restarts the level and then
 * shows GameContinueUI.
 */
#include "watersort/home/retries/restart_pop_ups.h"

#include "framework/pause/pause_hold.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"

namespace watersort {

void RestartQuestion::InitializeComponent() {
    obj = Get("obj");
    btnExit = Get<Button>("btnExit");
    btnBack = Get<Button>("btnBack");
    btnRestart = Get<Button>("btnRestart");
}

void RestartQuestion::OnCreate() {
    UtilityPopUIBase::OnCreate();
    // The hold is tied to the pop-up, so none of the ways to close it has to end the pause itself.
    WhileOpen<PauseHold>();
}

void RestartQuestion::AfterOpenAnim() {
    AddClick(btnExit, Bind<&RestartQuestion::OnBackClick>(this));
    AddClick(btnBack, Bind<&RestartQuestion::OnBackClick>(this));
    AddClick(btnRestart, Bind<&RestartQuestion::OnRestartClick>(this));
}

// ---- lost board

void GameEndPopUI::OnBackClick() {
    MainFunUICtrl::Instance().ShowNoWayTip();
    CloseSelf();
}

void GameEndPopUI::OnRestartClick() { UIModule::Show<GameRestartUI>(); }

// ---- confirmation

void GameRestartUI::OnBackClick() {
    // Once the restart is running, OnRestarted closes the pop-up, so back is ignored.
    if (MainFunUICtrl::Instance().isStartRestart) return;
    // If the question came from GameEndPopUI, back closes both and shows its tip. Otherwise only
    // this pop-up closes.
    if (GameEndPopUI* stuck = UIModule::GetUI<GameEndPopUI>()) stuck->OnBackClick();
    CloseSelf();
}

void GameRestartUI::OnRestartClick() {
    UIModule::Close<GameEndPopUI>();
    constexpr bool withAd = true;
    MainFunUICtrl::Instance().RestartLevel(Bind<&GameRestartUI::OnRestarted>(this), withAd);
}

void GameRestartUI::OnRestarted() {
    CloseSelf();
    UIModule::Show<GameContinueUI>();
}

// ---- after the restart

void GameContinueUI::AfterOpenAnim() {
    for (const std::string_view button : {"btnExit", "btnContinue"})
        AddClick(Get<Button>(button), Bind<&GameContinueUI::CloseSelf>(this));
}

void ContinueGameUI::OnCreate() { Get<Button>("imgMask")->clicked.Add(Bind<&ContinueGameUI::CloseSelf>(this)); }

}  // namespace watersort
