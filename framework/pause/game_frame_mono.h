#pragma once
#include "engine/core/enum_names.h"
#include "framework/updates/kept_component.h"

namespace framework {

enum class PauseState { Normal, Pause };

/// Who wants the game to stand still, the weakest first.
enum class PauseSource { AppFocus, AppPause, ActiveTriggerPause };
constexpr NameTable<PauseSource, 3> NamesOf(PauseSource) {
    return {{{PauseSource::AppFocus, "AppFocus"},
             {PauseSource::AppPause, "AppPause"},
             {PauseSource::ActiveTriggerPause, "ActiveTriggerPause"}}};
}

/// Merges lost focus, a minimised window and whoever has a StandStill into one pause, and announces it as
/// "GF_NewGamePause". What was asked for by a stronger source isn't lifted by a weaker one.
class GameFrameMono : public Component, public KeptComponent<GameFrameMono> {
public:
    static constexpr std::string_view ObjectName = "GameFrameMono";

    /// Once, before the first scene. Until then focus and pause are nobody's business.
    static void Init();

    void SetGamePause(bool pause, PauseSource source);
    PauseState CurPauseState() const { return state; }

private:
    void Started() override;
    void OnFocus(bool isFocused);
    void OnMinimised(bool isMinimised);
    void OnStandStill(bool isOn);

    PauseState state = PauseState::Normal;
    PauseSource source = PauseSource::AppFocus;  ///< the strongest that asked for the present pause
    bool isInit = false, isFocused = true;
};

}  // namespace framework
