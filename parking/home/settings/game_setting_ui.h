#pragma once
#include "common/widgets/state_component.h"
#include "engine/ui/slider.h"
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// A switch that fills from the left while its knob rides over.
class SwitchRow : public Tracked {
public:
    void Bind(Object& button, Object& fill, Slider& knob);
    /// At once, or on its way there.
    void Show(bool isOn, bool isMoving);

private:
    void SetShare(float share);
    Ref<Object> button, fill;
    Ref<Slider> knob;
    float fullWidth = 0;
    Tween moving;
};

/// Sound, vibration, what the platform offers, and the way back to all games.
class GameSettingUI : public PopUp {
public:
    GameSettingUI() { WhileOpen<LevelPause>(); }

private:
    void OnCreate() override;
    void ToggleSound();
    void ToggleVibration();

    SwitchRow sound, vibration;
};

}  // namespace parking
