#include "sdk/services/sdk_extension.h"

#include "framework/language/game_frame_lang.h"
#include "framework/screens/clicks.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/ads/i_zel_video_btn.h"
#include "sdk/bridge/operations.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/tools/sdk_tool_manager.h"

namespace sdk {

namespace {
using Info = AppInfoOperations;
using User = AppUserOperations;
using Tool = SDKToolOperations;

void TellNoVideo() {
    if (!SDKExtension::Instance().CloseAdsTips && !SDKExtension::IsOpen(SDKOpenFunction::VideoIsReady))
        Tool::ShowToast(GameFrameLang::Get("Sdk_NoAdsTips"));
}

struct Function {
    SDKOpenFunction function;
    bool (*isOpen)();
    void (*press)() = nullptr;
};

constexpr Function functions[] = {
    {SDKOpenFunction::InstallVersion, [] { return Info::IsInstallVersion(); }},
    {SDKOpenFunction::FirstStartVer, [] { return Info::IsFirstStartVer(); }},
    {SDKOpenFunction::IsWifi, [] { return Info::IsWifi(); }},
    {SDKOpenFunction::isRootSystem, [] { return Info::IsRootSystem(); }},
    {SDKOpenFunction::ShowMoreGameStatic, [] { return Info::ShowMoreGameStatic(); }},
    {SDKOpenFunction::AdsVideo, [] { return AdsManager::Instance().IsCanShowVideo(); }, TellNoVideo},
    {SDKOpenFunction::DesignMode, [] { return Info::GetDesignModeStatic() == 0; }},
    {SDKOpenFunction::ShowShare, [] { return AppUserManager::Instance().IsShowShare_Override(); }},
    {SDKOpenFunction::ShowLogin, [] { return AppUserManager::Instance().ShowLogin_Override(); },
     [] { User::LoginComStatic(1); }},
    {SDKOpenFunction::ShowFeedback, [] { return User::IsShowFeedback(); }, [] { User::ShowFeedback(); }},
    {SDKOpenFunction::GDPRUser, [] { return User::IsRequestLocationInEeaOrUnknownStatic(); },
     [] { User::ShowGDPRDialogStatic(); }},
    {SDKOpenFunction::ShowPolicy, [] { return Tool::IsShowPolicy(); }, [] { Tool::GotoPrivacyPolicyStatic(); }},
    {SDKOpenFunction::ShowUserProtocol, [] { return Tool::IsShowPolicy(); }, [] { Tool::GotoTermsServiceStatic(); }},
    {SDKOpenFunction::ShowRealName, [] { return Tool::IsShowRealNameRegistration(); }},
    {SDKOpenFunction::ShowContactInfo, [] { return Tool::IsShowContactInformation(); }},
    {SDKOpenFunction::VideoIsReady, [] { return AdsManager::Instance().isVideoReady(); }},
    {SDKOpenFunction::ShowEvaluate, [] { return User::IsShowEvaluate(); }},
    {SDKOpenFunction::ShowGameBanHao, [] { return Tool::GetGameBanHaoType() == 0; }, [] { Tool::ShowGameBanHao(); }},
    {SDKOpenFunction::ShowOppoGameCenter, [] { return Tool::CanShowOppoGameCenterStatic(); },
     [] { Tool::OpenOppoGameCenterStatic(); }},
    {SDKOpenFunction::DrawVideo, [] { return AdsOperations::GetDrawVideoButtonStatusStatic() == 1; },
     [] { AdsOperations::ShowDrawVideoStatic(); }},
    {SDKOpenFunction::PrivacyRecall, [] { return Info::ShowPrivacyRecallStatic(); },
     [] { Info::OpenPrivacyRecallActStatic(); }},
    {SDKOpenFunction::Vibration, [] { return ISDK::Current().Supports(Tool::VibrateStatic); }},
};

const Function& Find(SDKOpenFunction function) { return functions[size_t(function)]; }
}  // namespace

bool SDKExtension::IsOpen(SDKOpenFunction function, bool refresh) {
    std::map<SDKOpenFunction, bool>& states = Instance().states;
    const auto known = states.find(function);
    if (known != states.end() && !refresh) return known->second;
    return states[function] = Find(function).isOpen();
}

std::vector<Ref<Button>>& SDKExtension::ButtonsOf(SDKOpenFunction function) {
    std::vector<Ref<Button>>& bound = buttons[function];
    std::erase_if(bound, [](const Ref<Button>& button) { return !button; });
    return bound;
}

void SDKExtension::BindFunctionBtn(SDKOpenFunction function, Button& button) {
    SDKExtension& self = Instance();
    if (const auto press = Find(function).press) {
        const Delegate<void()> answer(&self, press);
        // Video buttons play a sound of their own, so they don't send the click message of AddClick().
        function == SDKOpenFunction::AdsVideo ? button.clicked.Add(answer) : AddClick(Ref(&button), answer);
    }
    self.ButtonsOf(function).emplace_back(&button);
    button.object.SetActive(IsOpen(function));
}

void SDKExtension::RefreshButtons(SDKOpenFunction function) {
    for (const Ref<Button>& button : Instance().ButtonsOf(function)) button->object.SetActive(IsOpen(function));
}

void SDKExtension::CheckVideoIsReady() {
    if (IsOpen(SDKOpenFunction::AdsVideo)) ChangeVideoBtnState(AdsManager::Instance().isVideoReady());
}

void SDKExtension::ChangeVideoBtnState(bool isReady) {
    if (!IsOpen(SDKOpenFunction::AdsVideo)) return;
    SetSDKFunctionState(SDKOpenFunction::VideoIsReady, isReady);
    // Copied, because a button may bind or remove others while it changes.
    const std::vector<Ref<Button>> bound = Instance().ButtonsOf(SDKOpenFunction::AdsVideo);
    for (const Ref<Button>& button : bound)
        if (auto* video = dynamic_cast<IZelVideoBtn*>(button.Get()))
            video->SetButtonState(isReady ? BtnState::Active : BtnState::ActiveNotClick);
}

}  // namespace sdk
