#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"

#include <string>
#include <string_view>

namespace sdk {

/// What a rewarded video is watched for.
enum class VideFlag { Flag1, Flag2, Flag3 };

/// Shows the ads of all games: banner, interstitials and rewarded videos. When one is due is the games' decision.
class AdsManager : public Tracked, public Single<AdsManager>, public AdsOperations {
public:
    AdsManager();

    /// Under this name the platform knows the running game.
    std::string GameName = "SDKTest";

    // ---- banner

    void ShowBanner(int position, bool filterHighMemorySDK) const { ShowBannerStatic(position, filterHighMemorySDK); }
    void HideBanner() const { HideBannerStatic(); }
    // GetBannerSizeScale(position): its height as a share of the screen's.

    // ---- interstitials: between two levels, or the timed ones

    /// None before the application has run that long, in seconds.
    void SetFirstInterstTimes(float seconds) { firstInterstitialTime = seconds; }
    bool CheckCanShowInterst() const;
    bool IsCanShowInters() const;
    bool IsCanShowTimerInters() const;

    /// With `pausesGame` the game and its taps stand still while the ad comes.
    void ShowInterst(bool pausesGame);
    void ShowInterstNew(std::string_view name, bool pausesGame);
    void ShowTimerInterst(std::string_view name, bool pausesGame);
    bool IsPausing() const { return isPausing; }

    /// It was asked for, and has opened or not.
    Handlers<bool> InterstPlayCallBack;
    Handlers<> InterstCloseCallBack;

    // ---- rewarded videos

    using VideoCallback = Delegate<void(const std::string& flag, bool isWatched)>;

    bool IsCanShowVideo() const;
    bool isVideoReady() const;
    /// Each call is answered once: with false within four seconds of the one before, and when the platform has lost the
    /// answer and somebody else asks.
    void ShowVide(VideFlag flag, VideoCallback callback);

    /// Videos watched to the end are also reported as an event of the older kind.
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
    double videoTime = -1000;  ///< when the last one was asked for, by the steady clock
    TaskScope tasks;
};

}  // namespace sdk
