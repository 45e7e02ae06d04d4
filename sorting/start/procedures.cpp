/*
 * Takes the game from its start to the first playable level. ProcedurePreLoad sets up button
 * sounds and the banner, then changes to ProcedureStarGame, whose Home task opens the screens,
 * prepares the level and finally removes the loading screen. The task belongs to the state and is
 * cancelled when the state is left.
 */
#include "sorting/start/procedures.h"

#include "common/start/start_level_override.h"
#include "common/widgets/banner.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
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

namespace {
/// Switches vibration off at the first start of this game, until the player wants it. All games share the setting.
void SetUpFirstGame() {
    constexpr SavedVariable<int> isSetUp{"UserFirstSetUpGame"};
    if (isSetUp.Get() != 0) return;
    // Marks the set-up as done, so a player who turns vibration on later keeps it on at the next
    // start.
    isSetUp.Set(1);
    GlobalData::Vibration.Set(0);
}
}  // namespace

void ProcedurePreLoad::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    CLog::Log("预加载完成");
    AudioHelp::ListenToButtons();
    Banner::Instance().isDue = [] { return true; };
    ChangeState<ProcedureStarGame>(fsm);
}

// ---- the game

void ProcedureStarGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureRunning::OnEnter(fsm);
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
    tasks.Run(&ProcedureStarGame::Home, this);
}

Task<> ProcedureStarGame::Home() {
    GameFrameEntry::EnterHomeUI();
    SetUpFirstGame();
    AudioHelp::Play(Sound::Music);
    AudioHelp::Play(Sound::Garden);
    // The title is requested first but awaited only after the other screens have been requested,
    // so they don't have to wait for it.
    Task<> title = UIModule::Show<TitleUI>().Await();
    co_await UIModule::Show<MainUI>().Await();
    UIModule::Show<GuideUI>();
    UIModule::Show<FlyUI>();
    UIModule::Show<MaskRayUI>();
    co_await std::move(title);

    LevelControl& levels = LevelControl::Instance();
    // Takes the requested level and resets it to 0, so it applies only once.
    if (const int level = std::exchange(StartLevelOverride::Instance().level, 0)) {
        // Raises the unlocked level if needed but doesn't lower it: a request for level 12 turns 5
        // into 12 and leaves 20 alone.
        Progress().unlockLevel = std::max(Progress().unlockLevel, level);
        levels.SkipLevel(level);
    } else {
        levels.StartGameCheckSkinUI();
    }
    levels.SetSceneSkin();
    // Passes at once when there is no loading screen, as when the game is opened at a certain
    // level.
    co_await Until([] {
        const LoadingUI* loading = UIModule::GetUI<LoadingUI>();
        return !loading || loading->SliderFinished;
    });
    UIModule::Close<LoadingUI>();
    TransitionAnima::Instance().Show();
}

void ProcedureStarGame::OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) {
    // Stops Home if it is still waiting, so that it can't go on to open screens after the state
    // has ended.
    tasks.Cancel();
    ProcedureRunning::OnLeave(fsm, isShutdown);
}

}  // namespace sorting
