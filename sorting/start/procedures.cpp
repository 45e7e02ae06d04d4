#include "sorting/start/procedures.h"

#include "common/start/first_level.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "framework/settings/user_data_prefs.h"
#include "framework/start/game_start_entry.h"
#include "sdk/report/report_manager.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/home/title/fly_ui.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/level/flow/mask_ray_ui.h"
#include "sorting/level/guide/guide_ui.h"
#include "sorting/level/hud/main_ui.h"
#include "sorting/start/loading_ui.h"

namespace sorting {

void ProcedurePreLoad::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    CLog::Log("预加载完成");
}

void ProcedurePreLoad::OnUpdate(Fsm<ProcedureManager>& fsm, float, float) { ChangeState<ProcedureStarGame>(fsm); }

// ---- the game

void ProcedureStarGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    machine = &fsm;
    MsgDispatcher::AddEventListener(GlobalEventType::ReadyExitGame, Bind<&ProcedureStarGame::OnReadyExitGame>(this));
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
    GameStartEntry::EnterGame() = true;
    GlobalData::CheckNewDay();
    tasks.Run(&ProcedureStarGame::Home, this);
}

Task<> ProcedureStarGame::Home() {
    AudioHelp::Play(Sound::Music);
    LevelControl& levels = LevelControl::Instance();
    if (const int level = std::exchange(FirstLevel::Instance().level, 0)) {
        Progress().unlockLevel = std::max(Progress().unlockLevel, level);
        levels.SkipLevel(level);
    } else {
        levels.StartGameCheckSkinUI();
    }
    levels.SetSceneSkin();
    co_await UIModule::Show<MainUI>().Await();
    UIModule::Show<GuideUI>();
    UIModule::Show<FlyUI>();
    UIModule::Show<MaskRayUI>();
    co_await UIModule::Show<TitleUI>().Await();
    co_await Until([] {
        const LoadingUI* loading = UIModule::GetUI<LoadingUI>();
        return !loading || loading->SliderFinished;
    });
    UIModule::Close<LoadingUI>();
    TransitionAnima::Instance().Show();
}

void ProcedureStarGame::OnReadyExitGame(const Args*) {
    MsgDispatcher::SendMessage(GlobalEventType::MineGameExitLogic);
    ChangeState<ProcedureExitGame>(*machine.Get());
}

void ProcedureStarGame::OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) {
    MsgDispatcher::RemoveEventListener(GlobalEventType::ReadyExitGame, Bind<&ProcedureStarGame::OnReadyExitGame>(this));
    tasks.Cancel();
    ProcedureBase::OnLeave(fsm, isShutdown);
}

void ProcedureExitGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    UserDataPrefs::OnSave();
    MsgDispatcher::SendMessage(GlobalEventType::ExitGame);
}

}  // namespace sorting
