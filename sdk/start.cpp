/*
 * Crash recording is set up first to cover the later steps, and the platform is installed before
 * InitSDK().
 */
#include "sdk/start.h"

#include "engine/platform/files.h"
#include "sdk/bridge/zel_sdk_manager.h"
#include "sdk/host/crash_report.h"
#include "sdk/host/desktop_host.h"

namespace sdk {

void StartSdk() {
    WriteCrashesTo(Files::DataFolder() + "/crash.txt");
    ISDK::Install(Owned<ISDK>(new DesktopHost()));
    ZelSDKManager::InitSDK();
}

}  // namespace sdk
