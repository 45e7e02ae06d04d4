#include "parking/start/loading_ui.h"

#include "common/start/start_level_override.h"
#include "parking/global_event_type.h"
#include "parking/level/hud/game_play_ui.h"
#include "parking/level/play/level_control.h"
#include "parking/player/progress/level_data.h"

namespace parking {

/// Listens from the beginning, since some of the work may be done before the template is loaded.
LoadingUI::LoadingUI() : BaseUI(EUINode::UIAlert) {
    CloseAnim = EUIAnim::FadeOut;
    MsgDispatcher::AddEventListener(GlobalEventType::LoadingProgress, Bind<&LoadingUI::OnProgress>(this));
}

void LoadingUI::InitializeComponent() {
    road = Get("imgSlider");
    car = Get("imgCar");
    driven = Get<Image>("ImageProgress");
}

void LoadingUI::OnCreate() { tasks.Run(&LoadingUI::Drive, this); }

void LoadingUI::OnProgress(const Args* args) { share += args->Get<float>(); }

/// Moves the car with the progress, but never too fast to follow it.
Task<> LoadingUI::Drive() {
    constexpr float sharePerSecond = 1.6f, enough = .99f;
    const float way = road->transform.Width() - car->transform.Width();
    double last = Frame::Current().realTime;
    for (float shown = 0; shown < enough;) {
        co_await NextFrame();
        const double now = Frame::Current().realTime;
        shown = std::min(shown + float(now - last) * sharePerSecond, share);
        last = now;
        car->transform.SetAnchoredPosition({shown * way, car->transform.AnchoredPosition().y});
        driven->SetFill(shown);
    }
    StartLevel(Bind<&LoadingUI::CloseSelf>(this));
}

void LoadingUI::StartLevel(Delegate<void()> onLoaded) {
    if (const int level = std::exchange(StartLevelOverride::Instance().level, 0)) Levels().Jump(level);
    LevelControl::Instance().StartCurrentLevel(std::move(onLoaded));
}

}  // namespace parking
