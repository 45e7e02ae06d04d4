/*
 * Lets the player restart or go on; both buttons end in OnResume, which calls ShowInsert and
 * closes the screen, but btn_Restart calls ReStartLevel before that.
 */
#include "sorting/home/restart/restart_ui.h"

#include "engine/ui/button.h"
#include "framework/screens/clicks.h"
#include "sorting/level/flow/level_control.h"

namespace sorting {

void RestartUI::OpenLater() {
    AddClick(Get<Button>("btn_Restart"), Bind<&RestartUI::OnRestart>(this));
    AddClick(Get<Button>("btn_Resume"), Bind<&RestartUI::OnResume>(this));
}

void RestartUI::OnRestart() {
    LevelControl::Instance().ReStartLevel();
    OnResume();
}

void RestartUI::OnResume() {
    LevelControl::Instance().ShowInsert();
    CloseSelf();
}

}  // namespace sorting
