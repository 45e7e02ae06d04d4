#pragma once
#include "engine/core/session.h"
#include "sdk/ads/ads_manager.h"

#include <string>
#include <string_view>
#include <vector>

namespace sdk {

struct WXCreateBannerAdParam {
    struct Style {
        int left = 0, top = 0, width = 0, height = 0;
    };
    std::string adUnitId;
    int adIntervals = 0, FixedHeight = 0;
    Style style;
};
struct WXCreateInterstitialAdParam {
    std::string adUnitId;
};
struct WXCreateRewardedVideoAdParam {
    std::string adUnitId;
    bool multiton = false;
};

/// Data of a mini-game platform about the application that runs inside it.
struct WXAccountInfo {
    enum class WXEnvVersion { develop, trial, release };
    struct MiniProgram {
        std::string appId;
        WXEnvVersion envVersion = WXEnvVersion::release;
        std::string version;
    };
    struct Plugin {
        std::string appId, version;
    };
    MiniProgram miniProgram;
    Plugin plugin;
};

enum class WxReportType { Time, Count };

/// Functions of a mini-game platform. A build for such a platform overrides all of them; elsewhere they do nothing.
class WXSdkHandler : public Tracked {
public:
    virtual void CreateBanner(const std::vector<WXCreateBannerAdParam>& ads) {}
    virtual void CreateInterstitial(const std::vector<WXCreateInterstitialAdParam>& ads) {}
    virtual void CreateVideo(const std::vector<WXCreateRewardedVideoAdParam>& ads) {}
    virtual void ShowBanner() {}
    virtual void HideBanner() {}
    virtual void ShowInterstitial() {}
    virtual void ShowVideo(AdsManager::VideoCallback callback) {}
    virtual bool AdsIsReady();

    virtual void ReportEventNow(std::string_view event, std::string_view label) {}
    virtual void ReportEventCount(std::string_view event, std::string_view label, WxReportType type) {}
    virtual void OnNewEvent(std::string_view eventId, std::string_view jsonProperties) {}

    virtual void ShareAppMessage(std::string_view title, std::string_view imgURL) {}
    virtual std::string GetOnlineConfigParams(std::string_view paramKey) { return ""; }
    virtual void ShowToast(std::string_view message) {}
    virtual WXAccountInfo GetAccountInfoSync() { return {}; }
    virtual void Login(int inOrOut, Delegate<void(int code, const std::string& userInfo)> callback) {}
};

/// The bridge to a mini-game platform:
///
///     WXSdkManager::Instance()->ShareAppMessage("Come into my garden", picture);
class WXSdkManager : public Single<WXSdkManager> {
public:
    void Init(Owned<WXSdkHandler> handler) { adsHandler = std::move(handler); }
    WXSdkHandler* operator->() const { return adsHandler.get(); }

    /// Sends an event only once. The application keeps track of that, because a mini-game platform doesn't.
    void OnNewEventOnlyOnce(std::string_view eventId, std::string_view jsonProperties) const;

private:
    Owned<WXSdkHandler> adsHandler{new WXSdkHandler()};
};

}  // namespace sdk
