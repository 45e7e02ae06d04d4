/*
 * Connects the buttons of the settings pop-up and keeps two pairs of objects in step with the
 * sound and vibration switches. A toggle turns its switch and then calls Show, which reads both
 * switches again, so the pop-up holds no copy of their state that could go stale.
 */
#include "parking/home/village/kelp_setting_ui.h"

#include "common/base/player_switches.h"
#include "framework/modules/game_frame_entry.h"
#include "sdk/services/sdk_extension.h"

namespace parking {

void KELPSettingUI::OnCreate() {
    AddClick(Get<Button>("btnClose"), Bind<&KELPSettingUI::CloseSelf>(this));
    for (const char* name : {"openSoundObj", "closeSoundObj"})
        AddClick(Get<Button>(name), Bind<&KELPSettingUI::ToggleSound>(this));
    for (const char* name : {"openShakeObj", "closeShakeObj"})
        AddClick(Get<Button>(name), Bind<&KELPSettingUI::ToggleVibration>(this));
    AddClick(Get<Button>("btnHome"), Delegate<void()>(this, [] { GameFrameEntry::BackToGameGameMenu(); }));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowPolicy, *Get<Button>("btnPolicy").Get());
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowUserProtocol, *Get<Button>("btnUserProtocol").Get());
    Get("objVibration")->SetActive(SDKExtension::IsOpen(SDKOpenFunction::Vibration));
    Show();
}

void KELPSettingUI::Show() {
    const bool isHeard = SoundSwitch::IsOn(), isFelt = VibrationSwitch::IsOn();
    // Hides an object by scaling it to 0, not by deactivating it. Exactly one object of each pair
    // keeps its size: with the sound on, openSoundObj gets 1 and closeSoundObj 0.
    for (const auto& [name, isShown] : {std::pair{"openSoundObj", isHeard},
                                        {"closeSoundObj", !isHeard},
                                        {"openShakeObj", isFelt},
                                        {"closeShakeObj", !isFelt}})
        Get(name)->transform.SetScale(isShown ? 1 : 0);
}

void KELPSettingUI::ToggleSound() {
    SoundSwitch::Turn();
    Show();
}

void KELPSettingUI::ToggleVibration() {
    VibrationSwitch::Turn();
    Show();
}

}  // namespace parking
