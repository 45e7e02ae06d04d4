#pragma once
#include "common/widgets/state_component.h"
#include "engine/ui/slider.h"
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/level_pause.h"

namespace parking {

/// An on/off switch with a sliding knob.
class SwitchRow : public Tracked {
public:
    void Bind(Object& button, Object& fill, Slider& knob);
    /// Moves the switch to on or off, with an animation if `isMoving` is true.
    void Show(bool isOn, bool isMoving);

private:
    void SetShare(float share);
    Ref<Object> button, fill;
    Ref<Slider> knob;
    float fullWidth = 0;
    Tween moving;
};

/// The settings in the courtyard: sound, vibration, sharing, feedback, legal pages, and the way back to the menu of all
/// games.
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
