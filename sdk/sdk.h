#pragma once
#include "framework/framework.h"

/// The games' only connection to the platform below them:
///
///     an ad, a rewarded video       ads/ads_manager.h            AdsManager::Instance().ShowInterstNew("level", true)
///     a report on what is played    report/report_manager.h      ReportManager::Instance().NewReport(record)
///     an online parameter           services/app_info_manager.h  AppInfoManager::GetOnlineConfigParams("EnShare")
///     login, sharing, a rating      services/app_user_manager.h  AppUserManager::Instance().ShowEvaluate_M()
///     a system permission           services/permission_mgr.h
///     a toast, the server time      tools/sdk_tool_manager.h     SDKToolManager::ShowToast("Saved")
///     a scheduled notification      tools/notices.h              CreateNotify({.notifyId = "gift", ...})
///     a code to redeem              tools/redeem_codes.h
///     a file chosen by the player   tools/tool_requests.h
///     whether a function is open    services/sdk_extension.h     SDKExtension::IsOpen(SDKOpenFunction::ShowShare)
///     every platform operation      bridge/operations.h
///     support for a new platform    bridge/i_sdk.h               host/desktop_host.h is an example
namespace sdk {
using namespace framework;
}
