/*
 * Tells the player that the level is lost, in words that the current level mode supplies. Both
 * buttons close the pop-up and leave through ExitModel, and differ only in the target: Home or
 * PlayOn.
 */
#include "watersort/home/retries/game_fail_ui.h"

#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void GameFailUI::InitializeComponent() {
    obj = Get("obj");
    btnExit = Get<Button>("btnExit");
    btnRestart = Get<Button>("btnRestart");
}

void GameFailUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    GameReports::ReportActivityFail(ActivityLevelType::OnlineTimeActivity);  // reports use it for all lost levels
    const LevelMode* mode = LevelControl::Instance().CurMode();
    // Without a mode the two texts keep the words of the layout. The loss has been reported by
    // then, so this return doesn't skip the report.
    if (!mode) return;
    Get<Text>("texTip")->SetWords(LangModule::Get(mode->style.comfort));
    Get<Text>("texExit")->SetWords(LangModule::Get(mode->style.leave));
}

void GameFailUI::AfterOpenAnim() {
    AddClick(btnExit, Bind<&GameFailUI::OnExitClick>(this));
    AddClick(btnRestart, Bind<&GameFailUI::OnRestartClick>(this));
}

void GameFailUI::OnExitClick() {
    CloseSelf();
    LevelControl::Instance().ExitModel(LevelExit::Home);
}

void GameFailUI::OnRestartClick() {
    CloseSelf();
    LevelControl::Instance().ExitModel(LevelExit::PlayOn);
}

}  // namespace watersort
