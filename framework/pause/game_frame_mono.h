#pragma once
#include "engine/core/enum_names.h"
#include "framework/updates/singleton_component.h"

namespace framework {

enum class PauseState { Normal, Pause };

/// The sources of a pause, the weakest first.
enum class PauseSource { AppFocus, AppPause, ActiveTriggerPause };
constexpr NameTable<PauseSource, 3> NamesOf(PauseSource) {
    return {{{PauseSource::AppFocus, "AppFocus"},
             {PauseSource::AppPause, "AppPause"},
             {PauseSource::ActiveTriggerPause, "ActiveTriggerPause"}}};
}

/// Combines lost focus, a minimised window and PauseHold into one pause, and announces it as "GF_NewGamePause". A
/// weaker source can't end the pause of a stronger one.
class GameFrameMono : public Component, public SingletonComponent<GameFrameMono> {
public:
    static constexpr std::string_view ObjectName = "GameFrameMono";

    /// Starts to watch focus and pause. Call this once, before the first scene.
    static void Init();

    void SetGamePause(bool pause, PauseSource source);
    PauseState CurPauseState() const { return state; }

private:
    void Started() override;
    void OnFocus(bool isFocused);
    void OnMinimised(bool isMinimised);
    void OnPauseHold(bool isOn);

    PauseState state = PauseState::Normal;
    PauseSource source = PauseSource::AppFocus;  ///< the strongest source of the current pause
    bool isInit = false, isFocused = true;
};

}  // namespace framework
