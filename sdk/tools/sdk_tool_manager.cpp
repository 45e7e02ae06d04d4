/*
 * Adds the application's own rules to the raw platform operations that the class inherits. The
 * constructor decides whether this is a developer build and starts a task that may switch on test
 * domains. That switch later determines how GetGameBizDomainStatic_Override() answers.
 * IsCanShowGM() and OnTestMode() work as a pair through testMode: one asks and waits, the other
 * records the answer.
 */
#include "sdk/tools/sdk_tool_manager.h"

#include "engine/application/application.h"
#include "engine/core/strings.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/report/report_manager.h"

namespace sdk {

namespace {
constexpr int64_t serverZone = 28'800'000;  ///< milliseconds by which the server's clock is ahead of UTC
constexpr int homeCountry = 100;
constexpr double longestCheck = 5;  ///< seconds
}  // namespace

SDKToolManager::SDKToolManager() : IsDebugVer(IsDebugVersion() || AppSetting::Instance().IsIgnoreSDK) {
    PlatformAnswers::Listen("checkTestModeCallback", Bind<&SDKToolManager::OnTestMode>(this));
    tasks.Run(&SDKToolManager::Start, this);
}

Task<> SDKToolManager::Start() {
    // Waiting a frame lets the constructor return before the toast and the online parameter are
    // dealt with.
    co_await NextFrame();
    if (IsDebugVer && !AppSetting::Instance().IsVersionPackage) ShowToast("请注意，这个包是测试包！！！！");
    const std::string mode = AppInfoOperations::GetOnlineConfigParams("NetDType");
    // An unset parameter and "1" both keep the normal domains; any other value, such as "2", asks
    // for test domains.
    if (mode.empty() || mode == "1") co_return;
    if (!IsDebugVer) {
        // Builds for players never use the test servers, whatever a remote switch says.
        ShowToast("错误!，非法的域名获取模式");
        ReportManager::Instance().ReportGetDType();
        co_return;
    }
    usesTestDomains = true;
    CLog::Log(LogTAG::SDK, "准备加载域名配置");
    DomainTable::Instance().LoadDomainConfig();
}

void SDKToolManager::VibrateStatic_Override(int64_t milliseconds, int shakeLevel) const {
    if (GlobalData::Vibration.Get() != 0) VibrateStatic(milliseconds, shakeLevel);
}

void SDKToolManager::StartSettingStatic_M(std::string_view title) const {
    StartSettingStatic(title.empty() && LangModule::CheckIsChinaPhone() ? "更多设置" : title);
}

void SDKToolManager::AppQuit() const { Application::Instance().Quit(); }

int64_t SDKToolManager::GetServerTimeByServerTimeZone() const {
    const int64_t time = GetServerTimeByServerTimeZoneStatic();
    // The shift is 8 hours, so 1,700,028,800,000 becomes 1,700,000,000,000. Zero means unknown and
    // is kept, as subtracting would turn it into a negative time.
    return time == 0 ? 0 : time - serverZone;
}

// ---- addresses

std::string SDKToolManager::GetGameCDNDomainStatic_Override(CdnType type) const {
    if (AppInfoOperations::GetLocaleCountryCode() != homeCountry) return GetGameCDNDomainStatic("cdn-abroad");
    return GetGameCDNDomainStatic(type == CdnType::Old ? "orrivaneapposs" : "cdn-home");
}

std::string SDKToolManager::GetGameNewCDNDomainByTeam(TeamType team) const {
    // Teams other than Team4 and Team5 share the last folder. For Team4, a release build's address
    // ends in "/pelmora/Release/", the game's name and "/Linux".
    const std::string_view folder = team == TeamType::Team4 ? "pelmora" : team == TeamType::Team5 ? "app-5" : "app-3";
    const std::string address =
        fmt::format("{}/{}/{}/{}/Linux", GetGameCDNDomainStatic_Override(CdnType::New), folder,
                    GlobalData::IsReleaseVersion() ? "Release" : "Test", AppSetting::Instance().MineGameName);
    CLog::Log(LogTAG::SDK, "获取的CDN地址：" + address);
    return address;
}

std::string SDKToolManager::GetGameBizDomainStatic_Override(std::string_view game, DType type,
                                                            std::string_view purpose) const {
    if (type == DType::RD) return GetGameBizDomainStatic(game, purpose);
    // The result is also empty while the table is still being downloaded, so an early caller may
    // have to ask again.
    if (usesTestDomains) return DomainTable::Instance().GetDomain(game, type, purpose);
    CLog::Log(LogTAG::SDK, "要获取测试域名，请打开[NetDType]在线参数");
    return "";
}

// ---- developers

Task<bool> SDKToolManager::IsCanShowGM() {
    if (IsDebugVer) co_return true;
    // Has to be set before the request, because OnTestMode() rejects answers that arrive in any
    // other state.
    testMode = TestMode::Asked;
    CheckTestModeStatic();
    const double end = Frame::Current().realTime + longestCheck;
    co_await Until([this, end] { return testMode != TestMode::Asked || Frame::Current().realTime >= end; });
    // No answer within 5 seconds counts as a refusal. Leaving the Asked state also means that an
    // answer after, say, 6 seconds is rejected.
    if (testMode == TestMode::Asked) testMode = TestMode::Off;

    const std::string parameter = AppInfoOperations::GetOnlineConfigParams("gm_tool_param");
    // A parameter that is set outranks the platform: "0" denies access even if testMode is On, and
    // "1" grants it even if testMode is Off.
    if (parameter.empty()) co_return testMode == TestMode::On;
    CLog::Log(LogTAG::SDK, "GM在线参数值为" + parameter);
    const bool isAllowed = ParseNumber<int32_t>(parameter) == 1;
    if (isAllowed) ShowToast("警告！，GM在线参数为1");
    co_return isAllowed;
}

void SDKToolManager::OnTestMode(const Payload& data) {
    if (testMode != TestMode::Asked) return PlatformAnswers::Reject("checkTestModeCallback", "it was not requested");
    testMode = data.Number("code") == 1 ? TestMode::On : TestMode::Off;
    if (testMode == TestMode::Off) return;
    CLog::SetIsShowLog(true);
    // Logging is switched on in every kind of build, but the warning and the report are meant for
    // release builds only.
    if (!GlobalData::IsReleaseVersion()) return;
    ShowToast("警告：正式包开启GM模块");
    ReportManager::Instance().ReportGMLogOpen();
}

}  // namespace sdk
