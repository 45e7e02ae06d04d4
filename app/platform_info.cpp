/*
 * Starts a session and the SDK on the given data folder, then queries the SDK's app and tool
 * operations and prints the answers to standard output, with the times converted to local time.
 */
#include "app/platform_info.h"

#include "engine/core/clock.h"
#include "engine/core/session.h"
#include "engine/platform/files.h"
#include "sdk/bridge/operations.h"
#include "sdk/start/start_sdk.h"

#include <fmt/chrono.h>

namespace app {

void PrintPlatformInfo(const std::string& dataFolder) {
    // Lives until the function returns, so the session spans the SDK start and all the queries
    // below.
    const engine::Session session;
    engine::Files::SetDataFolder(dataFolder);
    sdk::StartSdk();

    using Info = sdk::AppInfoOperations;
    using Tool = sdk::SDKToolOperations;
    fmt::print("channel            {}\n", std::string(Info::GetAppChannel()));
    fmt::print("version            {}, first installed as {}\n", std::string(Info::GetVersionName()),
               std::string(Info::GetInstallVersion()));
    fmt::print("first start        {:%Y-%m-%d}, {} days ago\n", engine::Clock::ToLocal(Info::GetFirstInstallTime()),
               Tool::GetDaysByFirstLaunch());
    fmt::print("server time        {:%Y-%m-%d %H:%M:%S}\n", engine::Clock::ToLocal(Tool::GetServerTimeStatic()));
    fmt::print("online parameters  {}\n", std::string(Info::GetAllOnlineConfigParamsStatic()));
}

}  // namespace app
