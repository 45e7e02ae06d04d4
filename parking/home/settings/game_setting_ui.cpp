/*
 * Shows the sound and vibration switches, the links to sharing, feedback and legal pages, and the
 * way back to the menu of all games. A tap on a switch first changes the stored setting, and then
 * the row moves to the state read back from it. Each row has to be bound to its objects before it
 * can be shown, since Bind measures the width from which every later position is calculated.
 */
#include "parking/home/settings/game_setting_ui.h"

#include "common/base/player_switches.h"
#include "framework/modules/game_frame_entry.h"
#include "parking/home/settings/game_pause_ui.h"
#include "parking/level/hud/way_out.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/sdk_extension.h"

namespace parking {

void SwitchRow::Bind(Object& newButton, Object& newFill, Slider& newKnob) {
    button = &newButton;
    fill = &newFill;
    knob = &newKnob;
    // Measured while the fill still has its full width. After SetShare(0) this would read 0, and
    // the fill could never grow again.
    fullWidth = fill->transform.Width();
}

void SwitchRow::SetShare(float share) {
    if (knob) knob->SetValue(share);
    if (fill) fill->transform.SetWidth(fullWidth * share);
}

void SwitchRow::Show(bool isOn, bool isMoving) {
    constexpr float seconds = .3f;
    const float end = isOn ? 1 : 0;
    if (StateComponent* state = button->Get<StateComponent>()) state->SetState(isOn ? "on" : "off");
    // A quick second tap comes while the knob is still moving. Without this, two tweens would set
    // the share against each other.
    KillTween(moving);
    if (!isMoving) return SetShare(end);
    // Runs from the opposite end: switching on goes from 0 to 1, switching off from 1 to 0. Real
    // time keeps it independent of the game's clock, as the level is paused while this screen is
    // open.
    moving = Change(*this, 1 - end, end, seconds, [this](float share) { SetShare(share); }).OnRealTime();
}

void GameSettingUI::OnCreate() {
    sound.Bind(*Get("btn_audio").Get(), *Get("mask_audioRect").Get(), *Get<Slider>("Slider_audio").Get());
    vibration.Bind(*Get("btn_vibration").Get(), *Get("mask_vibrationRect").Get(),
                   *Get<Slider>("Slider_vibration").Get());
    Get("objVibration")->SetActive(SDKExtension::IsOpen(SDKOpenFunction::Vibration));
    // The first display jumps to the stored state, so that opening the screen doesn't look like a
    // change of the setting.
    sound.Show(SoundSwitch::IsOn(), false);
    vibration.Show(VibrationSwitch::IsOn(), false);
    AddClick(Get<Button>("btn_cancel"), Bind<&GameSettingUI::CloseSelf>(this));
    AddClick(Get<Button>("btn_audio"), Bind<&GameSettingUI::ToggleSound>(this));
    AddClick(Get<Button>("btn_vibration"), Bind<&GameSettingUI::ToggleVibration>(this));
    AddWayOut(Get<Button>("btn_home"), Delegate<void()>(this, [] { GameFrameEntry::BackToGameGameMenu(); }));
    Get<Button>("btn_home")->clicked.Add(Delegate<void()>(this, [this] {  // also if the result is shown instead
        const GameManager* yard = GameManager::Instance();
        if (yard && yard->IsWon()) UIModule::Close<GamePauseUI>();  // otherwise it gets dark with the yard
        CloseSelf();
    }));
    constexpr std::pair<std::string_view, SDKOpenFunction> offered[] = {
        {"btn_share", SDKOpenFunction::ShowShare},
        {"btn_feedback", SDKOpenFunction::ShowFeedback},
        {"btn_PrivacyPolicy", SDKOpenFunction::ShowPolicy},
        {"btn_GDPRUser", SDKOpenFunction::GDPRUser},
        {"btn_UserProtocol", SDKOpenFunction::ShowUserProtocol},
    };
    for (const auto& [button, function] : offered) SDKExtension::BindFunctionBtn(function, *Get<Button>(button).Get());
    AddClick(Get<Button>("btn_share"), Delegate<void()>(this, [] { AppUserManager::Instance().ShowShare(""); }));
}

void GameSettingUI::ToggleSound() {
    SoundSwitch::Turn();
    sound.Show(SoundSwitch::IsOn(), true);
}

void GameSettingUI::ToggleVibration() {
    VibrationSwitch::Turn();
    vibration.Show(VibrationSwitch::IsOn(), true);
}

}  // namespace parking
