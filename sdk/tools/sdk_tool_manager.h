#pragma once
#include "engine/core/delegate.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"
#include "sdk/tools/domain_table.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace sdk {

enum class CdnType { Old, New };
enum class TeamType { Team3, Team4, Team5 };

/// The platform's tools: toasts, vibration, the server time, addresses of services, and access to the developer tools.
class SDKToolManager : public Tracked, public Single<SDKToolManager>, public SDKToolOperations {
public:
    SDKToolManager();

    /// Whether this is a build for developers.
    bool IsDebugVer = false;

    /// Whether the menu of all games is part of this application.
    bool IsGameHomeSameEngine() const { return GetGameHomePageEngineStatic() == 1; }
    /// Tells the platform that the game's content is available.
    void EngineGameStart_Override() const { EngineGameStart(); }
    /// Vibrates if the player has vibration switched on.
    void VibrateStatic_Override(int64_t milliseconds, int shakeLevel) const;
    /// Opens the platform's own settings page. On Chinese phones an empty title is replaced by a default.
    void StartSettingStatic_M(std::string_view title) const;
    void AppQuit() const;

    // ---- time, in milliseconds since 1970; 0 if unknown

    int64_t GetServerTimeByServerTimeZone() const;
    int64_t GetServerTimeStaticZeroZone() const { return GetServerTimeStatic(); }

    // ---- addresses; empty if unknown

    std::string GetGameCDNDomainStatic_Override(CdnType type) const;
    /// Address of the folder with the running game's content, without a slash at its end.
    std::string GetGameNewCDNDomainByTeam(TeamType team) const;
    std::string GetGameBizDomainStatic_Override(std::string_view game, DType type, std::string_view purpose) const;

    // ---- developers

    /// Whether the developer tools may be opened on this device. They always may in builds for developers. Otherwise
    /// the online parameter "gm_tool_param" decides or, if it isn't set, the platform.
    Task<bool> IsCanShowGM();

private:
    Task<> Start();
    void OnTestMode(const Payload& data);

    enum class TestMode { Off, Asked, On };
    TestMode testMode = TestMode::Off;
    bool usesTestDomains = false;
    TaskScope tasks;
};

}  // namespace sdk
