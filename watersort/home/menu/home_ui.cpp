/*
 * Sets up the title screen's buttons, background and health notice, and leads on to the home menu
 * or the settings. OnCreate() connects the buttons, and StartGame() makes the main ones visible,
 * either at once or when called from outside. The notice has two possible sources, the template's
 * own strip or AppUserManager, and ShowHealthNotice() picks one. Opening the settings or closing
 * the screen hides it again.
 */
#include "watersort/home/menu/home_ui.h"

#include "engine/debug/debug_windows.h"
#include "engine/ui/text.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/sdk_extension.h"
#include "watersort/base/screens/ui_name.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/settings/setting_ui.h"
#include "watersort/player/skins/bg_skin_control.h"

namespace watersort {

void HomeUI::OnCreate() {
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowGameBanHao, *Get<Button>("btnArticle").Get());
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowOppoGameCenter, *Get<Button>("btnMoreGame").Get());
    Get("objMoreGame")->SetActive(ProcessControl::Instance().channelInfo.first == 1);
    // Needs both the switch and a build that isn't a release.
    Get("btnGM_swift")->SetActive(AdjustToolMono::Instance().isVideoStickModel && !GlobalData::IsReleaseVersion());
    ShowDebugSwitch();

    AddClick(Get<Button>("btnStart"), Bind<&HomeUI::Start>(this));
    AddClick(Get<Button>("btnSetting"), Bind<&HomeUI::OpenSettings>(this));
    AddClick(Get<Button>("btnMoreGame"), Delegate<void()>(this, [] {}));  // only for the click sound and reports
    AddClick(Get<Button>("btnGM_swift"), Bind<&HomeUI::SwitchDebugWindows>(this));
    AudioCtrl::CloseBgAudio();
    // Without such a strip in the template, ownNotice stays empty and AppUserManager shows the
    // notice instead.
    if (Object* strip = sceneObject->FindBelow("AntiAddiction")) ownNotice = strip->Get<AntiAddiction>();
    // Opened without `true`, the screen waits for someone else to call StartGame().
    if (GetArg<bool>(0)) StartGame();
}

void HomeUI::StartGame() {
    for (const std::string_view part : {"btnStart", "btnSetting", "objSDK"}) Get(part)->SetActive(true);
    BgSkinControl::Instance().ShowOn(*Get<RawImage>("imgBg").Get(), *sceneObject.Get());
    ShowHealthNotice();
    GameFrameEntry::EnterHomeUI();
}

void HomeUI::CloseBefore() { HideHealthNotice(); }

void HomeUI::ShowHealthNotice() const {
    constexpr bool isTop = false;
    constexpr std::string_view white = "#ffffff", usualWords;
    // In this mode no notice is shown at all.
    if (AdjustToolMono::Instance().isUseApplicationGame) return;
    if (ownNotice)
        ownNotice->ShowAntiAddiction(white, usualWords);
    else
        AppUserManager::Instance().ShowAntiAddiction(isTop, -5, white, usualWords);
}

void HomeUI::HideHealthNotice() const {
    // Only the template's own strip needs a check. AppUserManager is told to close in either case.
    if (ownNotice) ownNotice->CloseAntiAddiction();
    AppUserManager::Instance().CloseAntiAddiction();
}

void HomeUI::Start() {
    constexpr bool hasRisen = false;
    UIModule::Show<HomeMenuUI>(hasRisen, PageType::HomePage);
    CloseSelf();
}

void HomeUI::OpenSettings() {
    // The title screen stays open beneath the settings, so its notice has to be hidden by hand;
    // CloseBefore() doesn't run here.
    HideHealthNotice();
    UIModule::Show<SettingUI>(UI_Name::HomeUI);
}

// ---- for developers

void HomeUI::SwitchDebugWindows() {
    DebugWindows::Instance().Toggle();
    ShowDebugSwitch();
}

void HomeUI::ShowDebugSwitch() const {
    // The label names what the next tap will do: hide while the windows are open, show while they
    // are closed. So it is set again after each toggle.
    Get<Text>("texGM_S")->SetWords(DebugWindows::Instance().IsOpen() ? "隐藏GM" : "显示GM");
}

}  // namespace watersort
