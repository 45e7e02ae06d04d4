#include "app/platform_info.h"

#include "engine/platform/application.h"
#include "engine/platform/files.h"
#include "sdk/bridge/operations.h"
#include "sdk/host/desktop_host.h"

#include <fmt/chrono.h>

namespace app {

using namespace engine;

int PrintPlatformInfo(const std::string& dataFolder) {
    const Session session;
    Files::SetDataFolder(dataFolder.empty() ? Files::UsualDataFolder(ApplicationOptions().name) : dataFolder);
    sdk::ISDK::Install(Owned<sdk::ISDK>(new sdk::DesktopHost()));

    using Info = sdk::AppInfoOperations;
    using Tools = sdk::SDKToolOperations;
    const std::string parameters = Info::GetAllOnlineConfigParamsStatic();
    fmt::print("channel            {}\n", Info::GetAppChannel());
    fmt::print("version            {}, first installed as {}\n", Info::GetVersionName(), Info::GetInstallVersion());
    fmt::print("days installed     {}\n", Tools::GetDaysByFirstLaunch());
    fmt::print("server time        {:%Y-%m-%d %H:%M:%S} UTC\n", fmt::gmtime(Tools::GetServerTimeStatic() / 1000));
    fmt::print("online parameters  {}\n", parameters);
    fmt::print("\nThey can be changed in {}platform.json\n", Files::DataFolder());
    return 0;
}

}  // namespace app
