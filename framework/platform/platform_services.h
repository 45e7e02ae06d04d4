#pragma once
#include "framework/framework.h"

#include <memory>
#include <string>
#include <string_view>

namespace framework {

struct LoginReport;

/// What the framework needs from the platform. The sdk library installs its implementation at start; until then, and in
/// tests that don't need it, these defaults apply.
class PlatformServices {
public:
    virtual ~PlatformServices() = default;

    static PlatformServices& Current();
    static void Install(std::unique_ptr<PlatformServices> services);

    // ---- facts

    /// Returns the number of whole days since the application was first started, in local time.
    virtual int DaysSinceFirstLaunch() { return 0; }
    virtual bool IsDebugVersion() { return true; }
    /// Whether a release build may write its log.
    virtual bool IsReleaseLogAllowed() { return false; }
    /// Returns true if the platform offers rewarded videos.
    virtual bool HasRewardedVideos() { return false; }
    /// Whether this application contains the menu from which all games are started.
    virtual bool IsGameHomeHere() { return true; }
    virtual std::string LanguageCode() { return "en"; }
    virtual std::string CountryCode() { return ""; }
    virtual std::string VersionName() { return ""; }
    virtual std::string PackageName() { return ""; }
    virtual std::string DeviceId() { return ""; }

    // ---- requests

    virtual void Start() {}
    virtual void ShowToast(std::string_view text) {}
    /// Tells the player that progress can't be saved.
    virtual void ShowSaveError() {}
    virtual void HideBanner() {}
    /// Sets the name under which the ads service knows the running game.
    virtual void SetAdsGameName(std::string_view name) {}
    virtual void SetGameId(int id) {}
    /// Reports that the home screen has opened for the `count`th time. The platform may then ask for a permission or
    /// offer an update.
    virtual void HomeOpened(int count, double secondsSinceStart) {}
    virtual void ForgetPermissionPrompts() {}
    /// Reports that the game's content is available and its first screen opens.
    virtual void GameStarted() {}

    /// Returns the folder of a game's separately delivered content, or an empty string if it isn't installed.
    virtual std::string AssetPackPath(std::string_view game) { return ""; }
    virtual void DownloadAssetPack(std::string_view game) {}

    // ---- reports

    virtual void ReportGameSession() {}
    virtual void ReportLogOpen() {}
    virtual void ReportClientError(int id, std::string_view text) {}
    virtual void ReportUserDataSaved(std::string_view user) {}
    virtual void ReportLoginUserChange(std::string_view before, std::string_view now) {}
    /// Reports a step of the login, or of the synchronisation after it, as the given event.
    virtual void ReportLogin(std::string_view event, const LoginReport& report) {}
};

}  // namespace framework
