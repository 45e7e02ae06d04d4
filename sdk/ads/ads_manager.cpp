/*
 * Passes requests for interstitials and rewarded videos to the platform and turns its answers,
 * which arrive as named messages, into callbacks and events. Flags remember what was asked for or
 * is open, and the matching handler clears them, so an unexpected answer is rejected. A video runs
 * through ShowVide(), PlayVideo(), OnVideoEnded() and AnswerVideo(), with at most one callback
 * pending. Version packages leave the platform out and count the video as watched.
 */
#include "sdk/ads/ads_manager.h"

#include "engine/core/clock.h"
#include "engine/core/enum_names.h"
#include "engine/ui/input_block.h"
#include "framework/language/game_frame_lang.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/pause/pause_hold.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/sdk_extension.h"

namespace sdk {

namespace {
// Measured from one accepted request to the next, not from the end of a video.
constexpr double betweenVideos = 4;  ///< seconds

constexpr std::string_view NameOf(int flag) {
    constexpr std::string_view names[] = {"Flag1", "Flag2", "Flag3"};
    // The number comes from the platform, so one outside the enum gives an empty name instead of
    // reading past the array.
    return flag >= 0 && flag < 3 ? names[flag] : "";
}
}  // namespace

AdsManager::AdsManager() {
    PlatformAnswers::Listen("showInterstitialResult", Bind<&AdsManager::OnInterstitialResult>(this));
    PlatformAnswers::Listen("showInterstitialClose", Bind<&AdsManager::OnInterstitialClosed>(this));
    PlatformAnswers::Listen("afterVideo", Bind<&AdsManager::OnVideoEnded>(this));
    PlatformAnswers::Listen("setVideoButtonStatus", Bind<&AdsManager::OnVideoButton>(this));
}

// ---- interstitials

bool AdsManager::CheckCanShowInterst() const {
    const int running = SDKToolOperations::GetDurationTimeStatic();
    // With a limit of 60, the answer is no after 59 seconds and yes from 60 on. The default of 0
    // holds nothing back.
    if (firstInterstitialTime <= float(running)) return true;
    CLog::Log(LogTAG::Ads, fmt::format("Ads:App运行时长为[{}],设置的插屏第一次显示时间为[{}] 是否显示插屏[False]",
                                       running, firstInterstitialTime));
    return false;
}

bool AdsManager::IsReady(Kind kind) const {
    // Show() sends the same "1" or "0" for the kind, so the two must be changed together.
    return IsInterstitialReadyStatic(GameName, kind == Kind::Timed ? "1" : "0");
}
bool AdsManager::IsCanShowInters() const { return CheckCanShowInterst() && IsReady(Kind::BetweenLevels); }
bool AdsManager::IsCanShowTimerInters() const { return CheckCanShowInterst() && IsReady(Kind::Timed); }

void AdsManager::ShowInterst(bool pausesGame) {
    if (!CheckCanShowInterst()) return;
    // Set before the request, so that an answer arriving during the call is accepted too.
    isInterstitialAsked = true;
    ShowInterstitialStatic(GameName);
    if (pausesGame && IsReady(Kind::BetweenLevels)) PauseShortly();
}

void AdsManager::ShowInterstNew(std::string_view name, bool pausesGame) { Show(Kind::BetweenLevels, name, pausesGame); }
void AdsManager::ShowTimerInterst(std::string_view name, bool pausesGame) { Show(Kind::Timed, name, pausesGame); }

void AdsManager::Show(Kind kind, std::string_view name, bool pausesGame) {
    if (!CheckCanShowInterst()) return;
    isInterstitialAsked = true;
    ShowInterstitialResult(GameName, name, kind == Kind::Timed ? "1" : "0");
    // The request is sent in any case, but the game stops only if an ad is ready to open.
    if (pausesGame && IsReady(kind)) PauseShortly();
}

void AdsManager::PauseShortly() {
    // A request during a pause neither starts a second one nor makes the first longer.
    if (!isPausing) tasks.Run(&AdsManager::Pause, this);
}

Task<> AdsManager::Pause() {
    // Both holds are locals of the coroutine, so they last through the wait and end with it. The
    // wait counts real time because the game is paused meanwhile.
    const PauseHold pause;
    const InputBlock block;
    isPausing = true;
    co_await RealSeconds(.5);
    isPausing = false;
}

void AdsManager::OnInterstitialResult(const Payload& data) {
    if (!std::exchange(isInterstitialAsked, false))
        return PlatformAnswers::Reject("showInterstitialResult", "no interstitial was requested");
    // Goes on after the rejection, so that listeners still get their answer, which is false.
    if (!data.IsObject())
        PlatformAnswers::Reject("showInterstitialResult", "it can't be read, so the interstitial counts as not shown");
    const bool hasOpened = data.Text("result") == "1";
    isInterstitialOpen |= hasOpened;  // another interstitial may still be open when this one is refused
    if (hasOpened) MsgDispatcher::SendMessage(GlobalEventType::ShowInterst);
    InterstPlayCallBack(hasOpened);
}

void AdsManager::OnInterstitialClosed() {
    if (!std::exchange(isInterstitialOpen, false))
        return PlatformAnswers::Reject("showInterstitialClose", "no interstitial is open");
    InterstCloseCallBack();
}

// ---- rewarded videos

bool AdsManager::IsCanShowVideo() const { return AppSetting::Instance().IsVersionPackage || IsShowVideoStatic(); }

bool AdsManager::isVideoReady() const {
    if (AppSetting::Instance().IsVersionPackage) return true;
    // Stricter than IsCanShowVideo(): the DesignMode switch must be open as well.
    return SDKExtension::IsOpen(SDKOpenFunction::DesignMode) && IsVideoReadyStatic();
}

void AdsManager::ShowVide(VideFlag flag, VideoCallback callback) {
    const std::string name = std::to_string(int(flag));
    const double now = Clock::SteadyTime();
    // After a request at 10 seconds, one at 13.9 is refused and one at 14 is accepted. A refused
    // request doesn't extend the wait.
    if (now < videoTime + betweenVideos) {
        SDKToolOperations::ShowToast(GameFrameLang::Get("Sdk_NoAdsTips"));
        return callback(name, false);
    }
    videoTime = now;
    AnswerVideo(name, false);  // ends the previous request if the platform never answered it
    // Stored only now, because AnswerVideo() takes whatever callback is pending and would
    // otherwise end the new request at once.
    videoCallback = std::move(callback);
    tasks.Run(&AdsManager::PlayVideo, this, flag);
}

Task<> AdsManager::PlayVideo(VideFlag flag) {
    {
        const InputBlock block;  // keeps the player from leaving the screen that the video pays for
        co_await RealSeconds(.2);
    }
    MsgDispatcher::SendMessage(GlobalEventType::ShowAdsVideo);
    if (AppSetting::Instance().IsVersionPackage || GlobalData::JumpVideo()) {
        // No video was played, so the wait is cancelled: a request made at 10 now counts as made
        // at 6.
        videoTime -= betweenVideos;
        AnswerVideo(std::to_string(int(flag)), true);
        co_return;
    }
    GlobalData::Instance().IsLookVideo = isVideoAsked = true;
    ShowVideoStatic(int(flag));
}

void AdsManager::AnswerVideo(const std::string& flag, bool isWatched) {
    // Takes the callback out before calling it, so it can't run twice and may itself request
    // another video. ShowVide() also comes here with nothing pending, which relies on an empty
    // Delegate doing nothing.
    const VideoCallback callback = std::exchange(videoCallback, {});
    callback(flag, isWatched);
}

void AdsManager::OnVideoEnded(const Payload& data) {
    if (!std::exchange(isVideoAsked, false)) return PlatformAnswers::Reject("afterVideo", "no video was requested");
    if (!data.IsObject()) PlatformAnswers::Reject("afterVideo", "it can't be read, so the video counts as not watched");
    GlobalData::Instance().IsLookVideo = false;
    // Here "0" stands for success, unlike the result of an interstitial, where "1" does.
    const bool isWatched = data.Text("result") == "0";
    if (isWatched && IsOpenAdsRepory) ReportManager::Instance().ReportVideo(NameOf(data.Number("videoFlag")));
    MsgDispatcher::SendMessage(GlobalEventType::AdsPlayCallBack, isWatched);
    AnswerVideo(data.Text("videoFlag"), isWatched);
}

void AdsManager::OnVideoButton(const Payload& data) {
    const std::string status = data.Text("status");
    if (status.empty()) return PlatformAnswers::Reject("setVideoButtonStatus", "it has no status");
    if (AppSetting::Instance().IsVersionPackage || !SDKExtension::IsOpen(SDKOpenFunction::DesignMode)) return;
    // Only status "2" gives true, while the listeners below get the status as it came.
    SDKExtension::ChangeVideoBtnState(status == "2");
    MsgDispatcher::SendMessage(GlobalEventType::VideoButtonStatus, status);
}

}  // namespace sdk
