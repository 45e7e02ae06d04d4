/*
 * Turns three signals into one pause state, which it announces by message when it changes. Init()
 * subscribes the handlers, and each of them ends in SetGamePause(), where the strongest source so
 * far decides who may resume. Requests before Init() are ignored.
 */
#include "framework/pause/game_frame_mono.h"

#include "engine/application/application.h"
#include "engine/core/guarded.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/packages/game_packages.h"
#include "framework/pause/pause_hold.h"

namespace framework {

void GameFrameMono::Init() {
    Console::Info("初始化GameFrameMono");
    GameFrameMono& mono = Instance();
    if (std::exchange(mono.isInit, true)) return;
    Application& application = Application::Instance();
    application.focusChanged.Add(Bind<&GameFrameMono::OnFocus>(&mono));
    application.minimised.Add(Bind<&GameFrameMono::OnMinimised>(&mono));
    PauseHold::Changed().Add(Bind<&GameFrameMono::OnPauseHold>(&mono));
}

void GameFrameMono::Started() { GamePackages::Instance().Load(); }

void GameFrameMono::OnFocus(bool focused) {
    // The message goes out only on a real change, but the pause request below is made each time.
    if (focused != isFocused) {
        isFocused = focused;
        Guarded([&] { MsgDispatcher::SendMessage(GlobalEventType::GameFocus, focused); }, "handling a focus change");
    }
    SetGamePause(!focused, PauseSource::AppFocus);
}

void GameFrameMono::OnMinimised(bool isMinimised) { SetGamePause(isMinimised, PauseSource::AppPause); }

void GameFrameMono::OnPauseHold(bool isOn) {
    // Time depends on the hold alone; a pause through lost focus or minimising leaves the time
    // scale as it is.
    Application::Instance().timeScale = isOn ? 0 : 1;
    SetGamePause(isOn, PauseSource::ActiveTriggerPause);
}

void GameFrameMono::SetGamePause(bool pause, PauseSource asking) {
    if (!isInit) return;
    if (pause && state == PauseState::Pause) {
        // Relies on the enum's order, weakest first. If focus is lost and a hold then begins, the
        // source rises from AppFocus to ActiveTriggerPause. Regained focus is then too weak to
        // resume, but the end of the hold does so, even if focus is still missing.
        source = std::max(source, asking);
        return;
    }
    if (!pause && (state == PauseState::Normal || asking < source)) return;

    state = pause ? PauseState::Pause : PauseState::Normal;
    if (pause)
        source = asking;
    else if (asking == source)
        CLog::GFDefaultLog(fmt::format("GamePause：游戏继续  来源[{}]", ToName(asking)));
    else
        CLog::GFDefaultLog(fmt::format("GamePause：被更高优先级来源解除暂停  来源[{}]  当前状态来源[{}]",
                                       ToName(asking), ToName(source)));
    // On resuming, this is still the source that held the pause, not the one that ended it.
    MsgDispatcher::SendMessage(GlobalEventType::NewGamePause, pause, source);
}

}  // namespace framework
