#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"

#include <string>
#include <string_view>

namespace sdk {

/// What the player gets for watching a rewarded video: Flag1 a reward, Flag2 a revival, Flag3 an unlock.
enum class VideFlag { Flag1, Flag2, Flag3 };

/// Shows the ads of all games: banners, interstitials and rewarded videos. The games decide when.
class AdsManager : public Tracked, public Single<AdsManager>, public AdsOperations {
public:
    AdsManager();

    /// Name of the running game, sent to the platform with each request for an interstitial.
    std::string GameName = "SDKTest";

    // ---- banner

    void ShowBanner(int position, bool filterHighMemorySDK) const { ShowBannerStatic(position, filterHighMemorySDK); }
    void HideBanner() const { HideBannerStatic(); }
    // GetBannerSizeScale(position) returns the banner's height as a fraction of the screen height.

    // ---- interstitials: between two levels, or timed

    /// Sets how many seconds the application must have run before the first interstitial.
    void SetFirstInterstTimes(float seconds) { firstInterstitialTime = seconds; }
    bool CheckCanShowInterst() const;
    bool IsCanShowInters() const;
    bool IsCanShowTimerInters() const;

    /// Shows an interstitial between two levels. If `pausesGame` is true, the game and all input stop for half a second
    /// while the ad opens.
    void ShowInterst(bool pausesGame);
    void ShowInterstNew(std::string_view name, bool pausesGame);
    void ShowTimerInterst(std::string_view name, bool pausesGame);
    bool IsPausing() const { return isPausing; }

    /// Called when the platform has answered a request for an interstitial. The argument is true if the ad has opened.
    Handlers<bool> InterstPlayCallBack;
    Handlers<> InterstCloseCallBack;

    // ---- rewarded videos

    using VideoCallback = Delegate<void(const std::string& flag, bool isWatched)>;

    bool IsCanShowVideo() const;
    bool isVideoReady() const;
    /// Plays a rewarded video, then calls the callback exactly once with whether it was watched to the end. The
    /// callback also gets false if the previous video was requested less than four seconds ago, or if the platform
    /// hasn't answered by the time the next video is requested.
    void ShowVide(VideFlag flag, VideoCallback callback);

    /// Whether videos that were watched to the end are also reported by ReportManager::ReportVideo().
    bool IsOpenAdsRepory = false;

private:
    enum class Kind { BetweenLevels, Timed };
    bool IsReady(Kind kind) const;
    void Show(Kind kind, std::string_view name, bool pausesGame);
    void PauseShortly();
    Task<> Pause();

    Task<> PlayVideo(VideFlag flag);
    void AnswerVideo(const std::string& flag, bool isWatched);

    void OnInterstitialResult(const Payload& data);
    void OnInterstitialClosed();
    void OnVideoEnded(const Payload& data);
    void OnVideoButton(const Payload& data);

    float firstInterstitialTime = 0;
    bool isInterstitialAsked = false, isInterstitialOpen = false, isPausing = false;

    VideoCallback videoCallback;
    bool isVideoAsked = false;
    double videoTime = -1000;  ///< when the last video was requested, in seconds of Clock::SteadyTime()
    TaskScope tasks;
};

}  // namespace sdk
