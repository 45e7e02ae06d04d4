#pragma once
#include "framework/framework.h"

/// The one bridge from the games to the platform below them:
///
///     an ad, a rewarded video       ads/ads_manager.h            AdsManager::Instance().ShowInterstNew("level", true)
///     what is played, and how long  report/report_manager.h      ReportManager::Instance().NewReport(record)
///     an online parameter           services/app_info_manager.h  AppInfoManager::GetOnlineConfigParams("EnShare")
///     login, sharing, a rating      services/app_user_manager.h  AppUserManager::Instance().ShowEvaluate_M()
///     a permission of the system    services/permission_mgr.h
///     a toast, the server's time    tools/sdk_tool_manager.h     SDKToolManager::ShowToast("Saved")
///     a notice for tomorrow         tools/notices.h              CreateNotify({.notifyId = "gift", ...})
///     a code to redeem              tools/redeem_codes.h
///     a file that the player picks  tools/tool_requests.h
///     whether something is offered  services/sdk_extension.h     SDKExtension::IsOpen(SDKOpenFunction::ShowShare)
///     all else it can be asked for  bridge/operations.h
///     another platform              bridge/i_sdk.h               host/desktop_host.h is one
namespace sdk {
using namespace framework;
}
