#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"

#include <string>
#include <string_view>

namespace sdk {

/// Purpose of a rewarded video: a reward, a revival or an unlock.
enum class VideFlag { Flag1, Flag2, Flag3 };

/// Shows the ads of all games: banners, interstitials and rewarded videos. The games decide when.
class AdsManager : public Tracked, public Single<AdsManager>, public AdsOperations {
public:
    AdsManager();

    /// Name by which the platform identifies the running game.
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

    /// With `pausesGame` the game and all input stop for half a second while the ad opens.
    void ShowInterst(bool pausesGame);
    void ShowInterstNew(std::string_view name, bool pausesGame);
    void ShowTimerInterst(std::string_view name, bool pausesGame);
    bool IsPausing() const { return isPausing; }

    /// Called after an interstitial was requested, with whether it has opened.
    Handlers<bool> InterstPlayCallBack;
    Handlers<> InterstCloseCallBack;

    // ---- rewarded videos

    using VideoCallback = Delegate<void(const std::string& flag, bool isWatched)>;

    bool IsCanShowVideo() const;
    bool isVideoReady() const;
    /// Calls the callback exactly once. It gets false if the previous video was requested less than four seconds ago,
    /// or if the platform hasn't answered by the time the next video is requested.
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
    double videoTime = -1000;  ///< when the last video was requested, by the steady clock
    TaskScope tasks;
};

}  // namespace sdk
