/*
 * Takes the game from loaded tables to a running level in two phases. The first prepares the
 * player's data, the banner and the button sounds, then switches to the second. That one opens the
 * lasting screens and loads the scene, whose callback completes the loading progress and starts
 * the reports and the music.
 */
#include "parking/start/procedures.h"

#include "common/widgets/banner.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/scenes/transition_anima.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/overlays.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tables/process_control.h"
#include "parking/base/tables/setting_config.h"
#include "parking/global_event_type.h"
#include "parking/level/play/game_parts.h"
#include "parking/level/signs/game_show_sprite_ui.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/strength/hearts.h"
#include "parking/player/tasks/game_tasks.h"
#include "parking/start/loading_ui.h"
#include "sdk/report/report_manager.h"

namespace parking {

namespace {
/// Keeps all windows above the ad banner.
void PutWindowsAboveBanner() {
    // The lower anchor is the banner's share of the screen height: a share of 0.1 leaves windows
    // and popups the upper 90%, and a hidden banner leaves them everything.
    const Banner& banner = Banner::Instance();
    UIModule& screens = GameFrameEntry::GetModule<UIModule>();
    for (const EUINode layer : {EUINode::UIWindow, EUINode::UIPopup})
        screens.GetUINode(ToName(layer)).transform.SetAnchors({0, banner.IsShown() ? banner.Share() : 0}, Vec2(1));
}

void PrepareBanner() {
    Banner& banner = Banner::Instance();
    // Reads the level at each call, so the banner becomes due once the player reaches BannerLevel.
    banner.isDue = [] { return CurrentLevel() >= Setting().BannerLevel; };
    banner.onChange.Add({&banner, [] { PutWindowsAboveBanner(); }});
}
}  // namespace

void ProcedurePreLoad::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    ProcessControl::Instance().InitProcess();
    Player().ShowGold();
    Skins().Prepare();
    Tasks().Prepare();
    Strength::Prepare();
    PrepareBanner();
    Sounds::ListenToButtons();
    // Comes last, since the next phase opens screens that may need what was prepared above.
    ChangeState<ProcedureStarGame>(fsm);
}

void ProcedureStarGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureRunning::OnEnter(fsm);
    ReportManager::Instance().StartGameModel(MineGameModel::None);

    UIModule::Show<GameShowSpriteUI>();
    UIModule::Show<SceneSwitchUI>();  // must also cover the hand
    UIModule::Show<MessageBoxUI>();
    UIModule::Show<FlyGoldUI>();
    UIModule::Show<ChangeGameUI>();
    Scenes::Load("Game", Bind<&ProcedureStarGame::OnSceneLoaded>(this));
}

void ProcedureStarGame::OnSceneLoaded(bool isLoaded) {
    if (!isLoaded) return;
    // Enough on its own to carry the loading screen past the 0.99 at which it starts the level.
    constexpr float everything = 1;
    MsgDispatcher::SendMessage(GlobalEventType::LoadingProgress, everything);
    GameReports::StartMode(GameReports::Mode::Level);
    GameFrameEntry::EnterHomeUI();
    Sounds::PlayMusic(Sound::YardMusic);
    TransitionAnima& dark = TransitionAnima::Instance();
    if (dark.IsHidden()) LoadingUI::StartLevel(Delegate<void()>(&dark, [&dark] { dark.Show(); }));
}

}  // namespace parking
