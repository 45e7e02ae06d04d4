#include "watersort/home/retries/game_fail_ui.h"

#include "framework/screens/clicks.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/banner/banner.h"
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
    GameReports::ReportActivityFail(ActivityLevelType::OnlineTimeActivity);
}

void GameFailUI::AfterOpenAnim() {
    AddClick(btnExit, Bind<&GameFailUI::OnExitClick>(this));
    AddClick(btnRestart, Bind<&GameFailUI::OnRestartClick>(this));
}

void GameFailUI::OnExitClick() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    CloseSelf();
    LevelControl::Instance().ExitModel(LevelExit::Home);
    Banner::Instance().Hide();
}

void GameFailUI::OnRestartClick() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    CloseSelf();
    LevelControl::Instance().ExitModel(LevelExit::PlayOn);
}

}  // namespace watersort
