#pragma once
#include "common/widgets/state_component.h"
#include "engine/ui/slider.h"
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// A switch that fills from the left while its knob slides across.
class SwitchRow : public Tracked {
public:
    void Bind(Object& button, Object& fill, Slider& knob);
    /// Shows the state, with or without an animation.
    void Show(bool isOn, bool isMoving);

private:
    void SetShare(float share);
    Ref<Object> button, fill;
    Ref<Slider> knob;
    float fullWidth = 0;
    Tween moving;
};

/// The settings over a yard: sound, vibration, pages of the platform, and the way back to the garden.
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
