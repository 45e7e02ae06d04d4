/*
 * Connects the buttons of the settings screen and keeps its two switches and its height up to
 * date. The state of sound and vibration lives in SoundSwitch and VibrationSwitch, and the screen
 * holds no copy: a click turns the switch, then RefreshToggles() reads both again. Each switch is
 * drawn as two buttons, of which one is active at a time.
 */
#include "sorting/home/settings/setting_ui.h"

#include "common/base/player_switches.h"
#include "engine/ui/button.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/clicks.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/sdk_extension.h"

#include <utility>

namespace sorting {

namespace {
/// Buttons whose functions the platform provides. Each is only shown if it does.
constexpr std::pair<const char*, SDKOpenFunction> platformButtons[] = {{"btnShare", SDKOpenFunction::ShowShare},
                                                                       {"btnGDPR", SDKOpenFunction::GDPRUser},
                                                                       {"btnFeedback", SDKOpenFunction::ShowFeedback}};
}  // namespace

void SettingUI::OnCreate() { RefreshToggles(); }

void SettingUI::OpenLater() {
    const auto click = [this](const char* name, auto action) { AddClick(Get<Button>(name), {this, action}); };
    click("btnClose", [this] { CloseSelf(); });
    // Both buttons of a pair get the same action, because a press on whichever is visible flips
    // the switch.
    for (const char* name : {"btnShakeOn", "btnShakeOff"}) click(name, [this] { TurnVibration(); });
    for (const char* name : {"btnVoiceOn", "btnVoiceOff"}) click(name, [this] { TurnSound(); });
    click("btnShare", [this] { OnShare(); });
    click("btnHome", [this] { OnHome(); });
    for (const auto& [name, function] : platformButtons)
        SDKExtension::BindFunctionBtn(function, *Get<Button>(name).Get());
    // Comes before FitPanel(), which derives the height of the panel from that of the rows.
    Get("objShake")->SetActive(SDKExtension::IsOpen(SDKOpenFunction::Vibration));
    FitPanel();
}

void SettingUI::FitPanel() const {
    constexpr float title = 136, bottom = 262;
    // With rows 300 high, the panel becomes 136 + 300 + 262 = 698 high.
    Get("obj")->transform.SetHeight(title + Get("objRows")->transform.Height() + bottom);
}

void SettingUI::RefreshToggles() {
    const bool hasSound = SoundSwitch::IsOn(), vibrates = VibrationSwitch::IsOn();
    Get("btnVoiceOn")->SetActive(hasSound);
    Get("btnVoiceOff")->SetActive(!hasSound);
    Get("btnShakeOn")->SetActive(vibrates);
    Get("btnShakeOff")->SetActive(!vibrates);
}

void SettingUI::TurnSound() {
    SoundSwitch::Turn();
    RefreshToggles();
}

void SettingUI::TurnVibration() {
    VibrationSwitch::Turn();
    RefreshToggles();
}

void SettingUI::OnShare() { AppUserManager::Instance().ShowShareApp(0, LangModule::Get("MVK_SettingUI_Share"), ""); }

void SettingUI::OnHome() { GameFrameEntry::BackToGameGameMenu(); }

}  // namespace sorting
