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

/// The platform's tools: toasts, vibration, the time of the server, addresses of services, and who may see the tools of
/// developers.
class SDKToolManager : public Tracked, public Single<SDKToolManager>, public SDKToolOperations {
public:
    SDKToolManager();

    /// A build for developers.
    bool IsDebugVer = false;

    /// The menu of all games runs in this application.
    bool IsGameHomeSameEngine() const { return GetGameHomePageEngineStatic() == 1; }
    /// The game's content is there.
    void EngineGameStart_Override() const { EngineGameStart(); }
    /// Only when the player has it switched on.
    void VibrateStatic_Override(int64_t milliseconds, int shakeLevel) const;
    /// The platform's own page of settings. In China it always has a title.
    void StartSettingStatic_M(std::string_view title) const;
    void AppQuit() const;

    // ---- time, in milliseconds since 1970; 0 when it isn't known

    int64_t GetServerTimeByServerTimeZone() const;
    int64_t GetServerTimeStaticZeroZone() const { return GetServerTimeStatic(); }

    // ---- addresses; empty when they aren't known

    std::string GetGameCDNDomainStatic_Override(CdnType type) const;
    /// The folder of the running game's content, without a slash at its end.
    std::string GetGameNewCDNDomainByTeam(TeamType team) const;
    std::string GetGameBizDomainStatic_Override(std::string_view game, DType type, std::string_view purpose) const;

    // ---- developers

    /// Whether this device may open the tools of developers: in their builds, or when the platform or the online
    /// parameter "gm_tool_param" says so.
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
