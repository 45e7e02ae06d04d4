/*
 * Takes the game from its first load to its opened screen in two phases. ProcedurePreLoad requests
 * the home prefab and the background, and its update moves on to ProcedureStarGame. That phase
 * runs the unlock checks, then either leaves the loading screen to finish its own animation or
 * enters the game at once and shows it when home is ready.
 */
#include "watersort/start/procedures.h"

#include "framework/resources/load_helper.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "framework/sound/audio_manager.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/skins/backdrop.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/start/enter_game.h"
#include "watersort/start/loading_ui.h"

namespace watersort {

void ProcedurePreLoad::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    // Cleared before the request below, so a callback that comes at once isn't overwritten.
    isReady = false;
    ResLoadHelper::LoadAsset("UI/MainMenu/HomeMenuUI.prefab", {});
    BgSkinControl::Instance().SetCurBgSprite(Bind<&ProcedurePreLoad::OnBgTextureLoaded>(this));
}

void ProcedurePreLoad::OnBgTextureLoaded(ResourcesInfo& background) {
    Backdrop::Instance().SetPicture(background);
    isReady = true;
}

void ProcedurePreLoad::OnUpdate(Fsm<ProcedureManager>& fsm, float, float) {
    constexpr float longestWait = 1;
    // Only the background sets isReady; the home prefab isn't waited for. A picture that comes
    // after the time limit still reaches Backdrop.
    if (isReady || fsm.CurrentStateTime() >= longestWait) ChangeState<ProcedureStarGame>(fsm);
}

void ProcedureStarGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureRunning::OnEnter(fsm);
    ReportManager::Instance().StartGameModel(MineGameModel::None);
    RankControl::Instance().CheckOpenEvDayRankRefreshUI();
    QuickPass::Instance().CheckIsUnlockQuickPass();
    SavePort::CheckUnlockSavePort();

    if (!Features().isAddMusicCtrl)  // then one switch controls sounds and music
        AudioManager::SetMusicGameVolume(VoiceType::Music, GlobalData::SoundGameVolume.Get());

    LoadingUI* loading = UIModule::GetUI<LoadingUI>();
    // With no level override, the loading screen plays its closing animation, and EnterGame and
    // ShowGame aren't called from here. A level other than 0, or no loading screen, goes straight
    // on.
    if (loading && StartLevelOverride::Instance().level == 0) return loading->CloseProAnim();
    UIModule::Close<LoadingUI>();
    EnterGame();
    tasks.Run(&ProcedureStarGame::ShowGame, this);
}

/// Waits until home has loaded its rows, and then shows the game.
Task<> ProcedureStarGame::ShowGame() {
    const Ref<HomeMenuUI> home = UIModule::GetUI<HomeMenuUI>();
    // Without a home screen the wait ends at once.
    co_await Until([home] { return !home || home->IsReady(); });
    TransitionAnima::Instance().Show();
}

}  // namespace watersort
