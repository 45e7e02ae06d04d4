/*
 * Connects the framework to the SDK through a single adapter class. The framework asks its own
 * PlatformServices interface, and the adapter passes each request to the singleton or static
 * operation of the SDK that handles it. The adapter holds no data, so every answer reflects the
 * state of those objects at the time of the call. FillPlatformServices() has to run before the
 * framework needs an answer from the SDK.
 */
#include "sdk/start/sdk_platform_services.h"

#include "framework/language/game_frame_lang.h"
#include "framework/platform/platform_services.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/host/desktop_language.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/app_info_manager.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/services/sdk_extension.h"
#include "sdk/start/zel_sdk_manager.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <algorithm>
#include <cctype>

namespace sdk {

namespace {
// The overrides are private here, so they can be reached only through the PlatformServices
// interface.
class Services : public PlatformServices {
    using Info = AppInfoOperations;
    using Tool = SDKToolOperations;
    static ReportManager& Reports() { return ReportManager::Instance(); }

    int DaysSinceFirstLaunch() override { return Tool::GetDaysByFirstLaunch(); }
    bool IsDebugVersion() override { return SDKToolManager::Instance().IsDebugVer; }
    bool IsReleaseLogAllowed() override { return Tool::IsSupportLogStatic(); }
    // Uses the cached answer, because IsOpen() is called without a refresh.
    bool HasRewardedVideos() override { return SDKExtension::IsOpen(SDKOpenFunction::AdsVideo); }
    bool IsGameHomeHere() override { return SDKToolManager::Instance().IsGameHomeSameEngine(); }
    std::string LanguageCode() override { return DesktopLanguage::Find().Code(); }
    // Works on its own copy of the platform's code and changes letters in place, so "us" becomes
    // "US" and an empty code stays empty.
    std::string CountryCode() override {
        std::string code = Info::GetOsCountryCode();
        std::ranges::transform(code, code.begin(), [](char letter) { return char(std::toupper(letter)); });
        return code;
    }
    std::string VersionName() override { return Info::GetVersionName(); }
    std::string PackageName() override { return Info::GetPackageName(); }
    std::string DeviceId() override { return AppInfoManager::Instance().Dev_ID(); }

    // InitSDK() can be called repeatedly: after the first call it only resets the per-game
    // settings.
    void Start() override { ZelSDKManager::InitSDK(); }
    void ShowToast(std::string_view text) override { Tool::ShowToast(text); }
    // The text is looked up at each call rather than stored.
    void ShowSaveError() override { Tool::ShowToast(GameFrameLang::Get("GF.SaveDataError")); }
    void HideBanner() override { AdsManager::Instance().HideBanner(); }
    void SetAdsGameName(std::string_view name) override { AdsManager::Instance().GameName = name; }
    void SetGameId(int id) override { AppInfoManager::Instance().SetGameId(id); }
    void HomeOpened(int count, double secondsSinceStart) override {
        PermissionMgr::Instance().HomeOpened(count, secondsSinceStart);
        AppUserOperations::ShowUpdateDalogStatic();
    }
    void ForgetPermissionPrompts() override { PermissionMgr::Instance().ClearPermissions(); }
    // The platform is told that the game runs before the start is reported.
    void GameStarted() override {
        SDKToolManager::Instance().EngineGameStart_Override();
        Reports().ReportGameStartTimes();
    }

    std::string AssetPackPath(std::string_view game) override { return Tool::GetGoogleAssetPath(game); }
    void DownloadAssetPack(std::string_view game) override { Tool::DownloadGoogleAsset(game); }

    void ReportGameSession() override { Reports().StartMineGame(); }
    void ReportLogOpen() override { Reports().ReportGMLogOpen(); }
    void ReportClientError(int id, std::string_view text) override { Reports().Reportclient_error(id, text); }
    void ReportUserDataSaved(std::string_view user) override { Reports().ReportSaveUserData(user); }
    void ReportLoginUserChange(std::string_view before, std::string_view now) override {
        Reports().ReportLoginUserIDChange(before, now);
    }
    void ReportLogin(std::string_view event, const LoginReport& report) override {
        Reports().ReportLogin(event, report);
    }
};
}  // namespace

// Ownership of the adapter passes to PlatformServices, so nothing here keeps a pointer to it.
void FillPlatformServices() { PlatformServices::Install(std::make_unique<Services>()); }

}  // namespace sdk
