#include "sdk/host/desktop_host.h"

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/json.h"
#include "engine/platform/browser.h"
#include "engine/platform/clipboard.h"
#include "engine/platform/files.h"
#include "engine/platform/window.h"
#include "framework/language/game_frame_lang.h"
#include "framework/log/c_log.h"
#include "framework/time/time_helper.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/host/desktop_notices.h"
#include "sdk/services/cash_data.h"

#include <algorithm>
#include <chrono>
#include <filesystem>

namespace sdk {

namespace {
#ifdef DEBUG_VERSION
constexpr bool isDebugBuild = true;
#else
constexpr bool isDebugBuild = false;
#endif
constexpr int64_t serverAhead = 28'800'000;  ///< milliseconds that callers subtract from the server time
constexpr int allowed = 1;

std::filesystem::path Program() {
    std::error_code error;
    return std::filesystem::read_symlink("/proc/self/exe", error);
}

/// Milliseconds since 1970.
int64_t BuildTime() {
    std::error_code error;
    const auto written = std::filesystem::last_write_time(Program(), error);
    if (error) return 0;
    return std::chrono::file_clock::to_sys(written).time_since_epoch() / std::chrono::milliseconds(1);
}

/// Free disk space for the player's data, in megabytes.
int FreeSpace() {
    std::error_code error;
    const auto space = std::filesystem::space(Files::DataFolder(), error);
    return error ? 0 : int(std::min<uintmax_t>(space.available >> 20, INT32_MAX));
}
}  // namespace

DesktopHost::DesktopHost() : startTime(Clock::SteadyTime()) {
    AnswerFacts();
    AnswerReports();
    AnswerAds();
    AnswerTools();
    AnswerToolRequests();
    AnswerPages();
    AnswerRedeemCodes();
    Reply("setVideoButtonStatus", R"({"status":"2"})");
}

void DesktopHost::AnswerFacts() {
    using Info = AppInfoOperations;
    Answer(Info::ShowMoreGameStatic, [] { return true; });
    Answer(Info::GetPackageName, [] { return std::string(packageName); });
    Answer(Info::GetVersionName, [] { return std::string(version); });
    Answer(Info::GetInstallVersion, [this] { return installation.Record().firstVersion; });
    Answer(Info::IsInstallVersion, [this] { return installation.Record().firstVersion == version; });
    Answer(Info::IsFirstStartVer, [this] { return installation.IsFirstStartOfVersion(); });
    Answer(Info::GetStartNum, [this] { return installation.Record().starts; });
    Answer(Info::GetFirstInstallTime, [this] { return installation.Record().firstLaunch; });
    Answer(Info::GetAppLastLaunchTimeStatic, [this] { return installation.PreviousLaunch(); });
    Answer(Info::GetAppBuildTime, BuildTime);
    Answer(Info::GetSDAvailableSizeStatic, FreeSpace);
    Answer(Info::GetPhoneInfo, [] { return std::string("Linux"); });
    Answer(Info::GetScreenWidth, [] { return Window::Instance().Width(); });
    Answer(Info::GetScreenHeight, [] { return Window::Instance().Height(); });

    Answer(Info::GetAppChannel, [this] { return file.Channel(); });
    Answer(Info::GetAppChannelId, [this] { return installation.Record().channelId; });
    Answer(Info::SetAppChannelId, [this](int id) { installation.SetChannelId(id); });
    Answer(Info::GetOnlineConfigParams, [this](std::string_view key) { return file.OnlineParameter(key); });
    Answer(Info::GetOnlineConfigParamsByAppVer, [this](std::string_view key) { return file.OnlineParameter(key); });
    Answer(Info::GetAllOnlineConfigParamsStatic, [this] { return file.AllOnlineParameters(); });

    Answer(Info::GetLocaleLanguageCode, [this] { return language.Number(); });
    Answer(Info::GetSystemLanguage, [this] { return int(Country() == "cn"); });
    Answer(Info::GetLocaleCountryCode, [this] { return Country() == "cn" ? 100 : 0; });
    Answer(Info::GetOsCountryCode, [this] { return Country(); });
    Answer(Info::GetOnlineOsCountryCode,
           [this] { Reply("OnlineIsoCountryCodeCallback", Json{{"result", Country()}}.dump()); });
}

std::string DesktopHost::Country() {
    const std::string written = file.Country();
    return written.empty() ? language.country : written;
}

void DesktopHost::AnswerReports() {
    using Report = ReportOperations;
    const auto write = [this](std::string_view event, std::string_view content = "") { events.Write(event, content); };
    const auto writeCount = [this](std::string_view event, std::string_view label, int count) {
        events.Write(event, fmt::format("{} {}", label, count));
    };
    Answer(Report::OnEvent, write);
    Answer(Report::OnEvent, writeCount);
    Answer(Report::OnEventDuration, writeCount);
    Answer(Report::OnEventDuration,
           [this](std::string_view event, int duration) { events.Write(event, std::to_string(duration)); });
    Answer(Report::OnNewEvent, write);
    Answer(Report::TrackVideoStatic, [this](int stage) { events.Write("TrackVideo", std::to_string(stage)); });
    Answer(Report::OnEventHomeApp, [this] { events.Write("HomeApp", ""); });
    Answer(Report::OnEventOnlyOnce, [this](std::string_view event, std::string_view label, int count = 1) {
        if (CashDataUtility::Instance().MarkReported(fmt::format("{} {}", event, label)))
            events.Write(event, fmt::format("{} {}", label, count));
    });
    Answer(Report::OnNewEventOnlyOnce, [this](std::string_view event, std::string_view content = "") {
        if (CashDataUtility::Instance().MarkReported(event)) events.Write(event, content);
    });
    Answer(SDKToolOperations::SetUserProperty,
           [this](std::string_view properties, bool) { events.Write("UserProperty", properties); });
}

void DesktopHost::AnswerAds() {
    using Ads = AdsOperations;
    Answer(Ads::ShowBannerStatic, [this](int, bool = true) {
        if (file.HasAds()) Overlay().ShowBanner();
    });
    Answer(Ads::HideBannerStatic, [this] { Overlay().HideBanner(); });
    Answer(Ads::GetBannerSizeScale, [this](int) { return file.HasAds() ? Overlay().BannerShare() : 0; });

    Answer(Ads::IsInterstitialReadyStatic, [this](std::string_view, std::string_view) { return file.HasAds(); });
    Answer(Ads::ShowInterstitialStatic, [this](std::string_view) { ShowInterstitial(); });
    Answer(Ads::ShowInterstitialResult,
           [this](std::string_view, std::string_view, std::string_view) { return ShowInterstitial(); });

    Answer(Ads::IsShowVideoStatic, [] { return true; });
    Answer(Ads::IsVideoReadyStatic, [] { return true; });
    Answer(Ads::ShowVideoStatic, [this](int flag) {
        Overlay().ShowVideo([this, flag](bool isWatched) {
            Reply("afterVideo", Json{{"videoFlag", flag}, {"result", isWatched ? 0 : 1}}.dump());
        });
    });
}

bool DesktopHost::ShowInterstitial() {
    if (!file.HasAds() || Overlay().IsOpen()) {
        Reply("showInterstitialResult", R"({"result":"0"})");
        return false;
    }
    Overlay().ShowInterstitial([this] { Reply("showInterstitialClose"); });
    Reply("showInterstitialResult", R"({"result":"1"})");
    return true;
}

void DesktopHost::AnswerTools() {
    using Tool = SDKToolOperations;
    Answer(Tool::ShowToast, [this](std::string_view text) { Overlay().ShowToast(text); });
    Answer(Tool::ShowExitDialog, [this] { Overlay().ShowExitDialog(); });
    Answer(Tool::OpenUrl, [](std::string_view address) { OpenInBrowser(address); });

    Answer(Tool::GetDaysByFirstLaunch, [this] { return installation.DaysSinceFirstLaunch(); });
    Answer(Tool::GetDurationTimeStatic, [this] { return int(Clock::SteadyTime() - startTime); });
    Answer(Tool::GetServerTimeStatic, [] { return Clock::WallTime(); });
    // There is no server, so days begin and end at the player's local midnight.
    Answer(Tool::GetServerTimeByServerTimeZoneStatic,
           [] { return TimeHelper::ToTimestampLong(LocalNow()) + serverAhead; });

    Answer(Tool::GetPreviousVersion, [this] { return installation.Record().previousVersion; });
    Answer(Tool::IsDebugVersion, [] { return isDebugBuild; });
    Answer(Tool::IsSupportLogStatic, [] { return Console::isTalkative; });
    Answer(Tool::CheckTestModeStatic, [this] { Reply("checkTestModeCallback", R"({"code":0})"); });
    Answer(Tool::GetNetworkingStateStatic, [] { return 1; });
    Answer(Tool::GetAppInfoPageVersion, [] { return 2; });
    Answer(Tool::GetGameBanHaoType, [] { return -1; });  // no licence number to show
    Answer(Tool::GetGameHomePageEngineStatic, [] { return 1; });
    Answer(Tool::GetGameCDNDomainStatic, [this](std::string_view key) { return file.Domain(key); });
    Answer(Tool::GetGameBizDomainStatic, [this](std::string_view game, std::string_view purpose) {
        return file.Domain(fmt::format("{}.{}", game, purpose));
    });
    Answer(Tool::IsAllowedUserNotificationStatic, [] { return allowed; });
    Answer(Tool::GameGetNotificationOpenState, [] { return true; });
    Answer(Tool::GameShowDelayNotify, PlanNotice);
    Answer(Tool::GameClearLocalNotify, CancelNotice);
    // All assets are delivered with the program.
    Answer(Tool::GetGoogleAssetPath, [](std::string_view) { return Program().parent_path().string(); });

    Answer(AppUserOperations::GetOrganicInstallStatic, [] { return -1; });
}

/// On a desktop no word is forbidden and photos need no permission. Choosing files and creating QR codes are not
/// supported, so their answers are empty.
void DesktopHost::AnswerToolRequests() {
    using Tool = SDKToolOperations;
    Answer(Tool::CheckSensitiveWord, [](std::string_view text) { return std::string(text); });
    Answer(Tool::CheckSensitiveWordByUrlStatic,
           [this](std::string_view text) { Reply("checkSensitiveWordCallback", Json{{"word", text}}.dump()); });
    Answer(Tool::GetPhotoCameraAuthorizationStateStatic, [](int) { return allowed; });
    Answer(Tool::ShowPhotoCameraAuthorizationStatic, [this](int kind) {
        Reply("showPhotoCameraAuthorizationCallback", Json{{"type", kind}, {"result", allowed}}.dump());
    });
    Answer(Tool::FileSelectorStatic, [this](std::string_view) { Reply("serverFileSelectorCallBack", ""); });
    Answer(Tool::CreateQRcodeAsyncStatic,
           [this](std::string_view, int, int, int) { Reply("createQRcodeCallback", ""); });
}

void DesktopHost::AnswerPages() {
    using Tool = SDKToolOperations;
    using User = AppUserOperations;
    AnswerWithPage(User::IsShowFeedback, User::ShowFeedback, "feedback");
    AnswerWithPage(User::IsShowEvaluate, User::ShowEvaluate, "store");
    AnswerWithPage(Tool::IsShowPolicy, Tool::GotoPrivacyPolicyStatic, "privacyPolicy");
    Answer(Tool::GotoTermsServiceStatic, [this] { OpenPage("termsOfService"); });
    Answer(Tool::GotoAppStore, [this](std::string_view) { OpenPage("store"); });

    Answer(User::IsShowShare, [this] { return !file.Page("share").empty(); });
    Answer(User::GetShareUrl, [this] { return file.Page("share"); });
    Answer(User::ShareText, [this](std::string_view, std::string_view content, std::string_view) { Share({content}); });
    Answer(User::ShareImage, [this](std::string_view title, std::string_view content, std::string_view url,
                                    std::string_view) { Share({title, content, url}); });
    Answer(User::ShareApp,
           [this](int, std::string_view title, std::string_view content, std::string_view,
                  const std::vector<std::string>&, int) { Share({title, content, file.Page("share")}); });
    Answer(User::GameShareDynamicLinks, [this](std::string_view link) {
        const Payload parts{std::string(link)};
        Share({parts.Text("title"), parts.Text("content"), file.Page("share") + parts.Text("urlparam")});
    });
    Answer(Tool::CopyMsgToClipboard, [](std::string_view text) { WriteClipboard(std::string(text)); });
    Answer(Tool::GetClipboardMsg, [] { return ReadClipboard(); });
}

void DesktopHost::AnswerWithPage(const Operation<bool()>& isOffered, const Operation<void()>& show,
                                 std::string_view page) {
    Answer(isOffered, [this, page] { return !file.Page(page).empty(); });
    Answer(show, [this, page] { OpenPage(page); });
}

void DesktopHost::OpenPage(std::string_view name) {
    const std::string address = file.Page(name);
    const bool isOpen = !address.empty() && OpenInBrowser(address);
    Overlay().ShowToast(GameFrameLang::Get(isOpen ? "Sdk_PageOpen" : "Sdk_NoPage"));
}

void DesktopHost::Share(std::vector<std::string_view> parts) {
    std::erase(parts, "");
    WriteClipboard(fmt::format("{}", fmt::join(parts, "\n")));
    Overlay().ShowToast(GameFrameLang::Get("Sdk_Copied"));
}

void DesktopHost::AnswerRedeemCodes() {
    using Tool = SDKToolOperations;
    Answer(Tool::RedeemGetAllInfoStatic, [this] { Reply("redeemGetAllInfoCallback", redeemDesk.List()); });
    Answer(Tool::RedeemGetCodeStatic,
           [this](std::string_view id) { Reply("redeemGetCodeCallback", redeemDesk.CodeFor(id)); });
    Answer(Tool::RedeemVerifyCodeStatic,
           [this](std::string_view code) { Reply("redeemVerifyCodeCallback", redeemDesk.Check(code)); });
    Answer(Tool::RedeemOffCodeStatic, [this](std::string_view id, std::string_view code) {
        Reply("redeemOffCodeCallback", redeemDesk.Use(id, code));
    });
}

HostOverlay& DesktopHost::Overlay() {
    if (!overlay) overlay = &HostOverlay::Create();
    return *overlay.Get();
}

void DesktopHost::Reply(std::string_view name, std::optional<std::string> data) {
    tasks.Run(&DesktopHost::Send, std::string(name), std::move(data));
}

Task<> DesktopHost::Send(std::string name, std::optional<std::string> data) {
    co_await NextFrame();
    if (data)
        PlatformAnswers::Send(name, *std::move(data));
    else
        PlatformAnswers::Send(name);
}

}  // namespace sdk
