#include "sdk/services/wx_sdk_manager.h"

#include "framework/log/c_log.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/cash_data.h"

namespace sdk {

void WXSdkHandler::ShowBanner() { AdsManager::Instance().ShowBanner(1, true); }
void WXSdkHandler::HideBanner() { AdsManager::Instance().HideBanner(); }
void WXSdkHandler::ShowInterstitial() { AdsManager::Instance().ShowInterst(true); }
void WXSdkHandler::ShowVideo(AdsManager::VideoCallback callback) {
    AdsManager::Instance().ShowVide(VideFlag::Flag1, std::move(callback));
}
bool WXSdkHandler::AdsIsReady() { return AdsManager::Instance().isVideoReady(); }

void WXSdkHandler::ReportEventNow(std::string_view event, std::string_view label) {
    ReportOperations::OnEvent(event, label);
}
void WXSdkHandler::ReportEventCount(std::string_view event, std::string_view label, WxReportType type) {
    ReportOperations::OnEvent(event, label, 1);
}
void WXSdkHandler::OnNewEvent(std::string_view eventId, std::string_view jsonProperties) {
    ReportOperations::OnNewEvent(eventId, jsonProperties);
}

void WXSdkHandler::ShareAppMessage(std::string_view title, std::string_view imgURL) {
    AppUserManager::Instance().WXShareAppMessage(title, imgURL);
}
std::string WXSdkHandler::GetOnlineConfigParams(std::string_view paramKey) {
    return AppInfoOperations::GetOnlineConfigParams(paramKey);
}
void WXSdkHandler::ShowToast(std::string_view message) { SDKToolOperations::ShowToast(message); }

WXAccountInfo WXSdkHandler::GetAccountInfoSync() {
    using enum WXAccountInfo::WXEnvVersion;
    return {.miniProgram = {.appId = AppInfoOperations::GetPackageName(),
                            .envVersion = SDKToolOperations::IsDebugVersion() ? develop : release,
                            .version = AppInfoOperations::GetVersionName()}};
}

void WXSdkHandler::Login(int inOrOut, Delegate<void(int, const std::string&)> callback) {
    AppUserManager::Instance().LoginComStatic_Override(inOrOut, std::move(callback));
}

void WXSdkManager::OnNewEventOnlyOnce(std::string_view eventId, std::string_view jsonProperties) const {
    if (CashDataUtility::Instance().MarkReported(eventId)) return adsHandler->OnNewEvent(eventId, jsonProperties);
    CLog::Log(LogTAG::SDK, fmt::format("WX：单次上报事件[{}]已经上报过", eventId));
}

}  // namespace sdk
