#include "sorting/home/settings/setting_ui.h"

#include "engine/ui/button.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/clicks.h"
#include "framework/settings/global_data.h"
#include "framework/sound/audio_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/sdk_extension.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <utility>

namespace sorting {

namespace {
/// Buttons that the platform answers itself; each is there only if it does.
constexpr std::pair<const char*, SDKOpenFunction> platformButtons[] = {{"btnShare", SDKOpenFunction::ShowShare},
                                                                       {"btnGDPR", SDKOpenFunction::GDPRUser},
                                                                       {"btnFeedback", SDKOpenFunction::ShowFeedback}};
}  // namespace

void SettingUI::OnCreate() { RefreshToggles(); }

void SettingUI::OpenLater() {
    const auto click = [this](const char* name, auto action) { AddClick(Get<Button>(name), {this, action}); };
    click("btnClose", [this] { CloseSelf(); });
    click("btnShakeOn", [this] { TurnVibration(false); });
    click("btnShakeOff", [this] { TurnVibration(true); });
    click("btnVoiceOn", [this] { TurnSound(false); });
    click("btnVoiceOff", [this] { TurnSound(true); });
    click("btnShare", [this] { OnShare(); });
    click("btnHome", [this] { OnHome(); });
    for (const auto& [name, function] : platformButtons)
        SDKExtension::BindFunctionBtn(function, *Get<Button>(name).Get());
    Get("objShake")->SetActive(SDKExtension::IsOpen(SDKOpenFunction::Vibration));
    FitPanel();
}

void SettingUI::FitPanel() const {
    constexpr float title = 136, bottom = 262;
    Get("obj")->transform.SetHeight(title + Get("objRows")->transform.Height() + bottom);
}

void SettingUI::RefreshToggles() {
    constexpr float silent = .01f;
    const bool hasSound = GlobalData::SoundGameVolume.Get() >= silent, vibrates = GlobalData::Vibration.Get() == 1;
    Get("btnVoiceOn")->SetActive(hasSound);
    Get("btnVoiceOff")->SetActive(!hasSound);
    Get("btnShakeOn")->SetActive(vibrates);
    Get("btnShakeOff")->SetActive(!vibrates);
}

void SettingUI::TurnSound(bool isOn) {
    AudioManager::SetGameVolume(isOn ? 1 : 0);
    RefreshToggles();
}

void SettingUI::TurnVibration(bool isOn) {
    GlobalData::Vibration.Set(isOn ? 1 : 0);
    DataManagerPool::Instance().SaveSoon();
    if (isOn) SDKToolManager::Instance().VibrateStatic_Override(10, 1);
    RefreshToggles();
}

void SettingUI::OnShare() { AppUserManager::Instance().ShowShareApp(0, LangModule::Get("MVK_SettingUI_Share"), ""); }

void SettingUI::OnHome() { GameFrameEntry::BackToGameGameMenu(); }

}  // namespace sorting
