/*
 * Sets the crash file before anything else can fail, then installs the platform that InitSDK()
 * relies on.
 */
#include "sdk/start/start_sdk.h"

#include "engine/platform/files.h"
#include "sdk/host/crash_report.h"
#include "sdk/host/desktop_host.h"
#include "sdk/start/zel_sdk_manager.h"

namespace sdk {

void StartSdk() {
    WriteCrashesTo(Files::DataFolder() + "/crash.txt");
    ISDK::Install(Owned<ISDK>(new DesktopHost()));
    ZelSDKManager::InitSDK();
}

}  // namespace sdk
