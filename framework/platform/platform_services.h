#pragma once
#include "framework/framework.h"

#include <memory>
#include <string>
#include <string_view>

namespace framework {

struct LoginReport;

/// What the framework asks of the platform below the games. The sdk library fills it at start; until then, and in tests
/// that need none of it, these quiet answers hold.
class PlatformServices {
public:
    virtual ~PlatformServices() = default;

    static PlatformServices& Current();
    static void Install(std::unique_ptr<PlatformServices> services);

    // ---- facts

    /// Whole local days since the application was first started.
    virtual int DaysSinceFirstLaunch() { return 0; }
    virtual bool IsDebugVersion() { return true; }
    /// Whether a release build may write its log.
    virtual bool IsReleaseLogAllowed() { return false; }
    /// Whether rewarded videos are on offer.
    virtual bool HasRewardedVideos() { return false; }
    /// Whether the menu of all games runs in this application.
    virtual bool IsGameHomeHere() { return true; }
    virtual std::string LanguageCode() { return "en"; }
    virtual std::string CountryCode() { return ""; }
    virtual std::string VersionName() { return ""; }
    virtual std::string PackageName() { return ""; }
    virtual std::string DeviceId() { return ""; }

    // ---- requests

    virtual void Start() {}
    virtual void ShowToast(std::string_view text) {}
    /// Tells the player that his progress can't be written.
    virtual void SayNotSaved() {}
    virtual void HideBanner() {}
    /// Under this name the ads know the running game.
    virtual void SetAdsGameName(std::string_view name) {}
    virtual void SetGameId(int id) {}
    /// The home screen opened for the nth time: the platform may ask for a permission or offer an update.
    virtual void HomeOpened(int count, double secondsSinceStart) {}
    virtual void ForgetPermissionPrompts() {}
    /// The game's content is there and its first screen comes.
    virtual void GameStarted() {}

    /// Where a game's separately delivered content lies; empty when it is not here.
    virtual std::string AssetPackPath(std::string_view game) { return ""; }
    virtual void DownloadAssetPack(std::string_view game) {}

    // ---- reports

    virtual void ReportGameSession() {}
    virtual void ReportLogOpen() {}
    virtual void ReportClientError(int id, std::string_view text) {}
    virtual void ReportUserDataSaved(std::string_view user) {}
    virtual void ReportLoginUserChange(std::string_view before, std::string_view now) {}
    /// A step of the login or of the synchronisation after it, under the name of its event.
    virtual void ReportLogin(std::string_view event, const LoginReport& report) {}
};

}  // namespace framework
