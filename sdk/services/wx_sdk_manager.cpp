/*
 * Adds to the header's defaults a warning when no platform handler is installed, and a once-only
 * filter that marks an event ID before sending it.
 */
#include "sdk/services/wx_sdk_manager.h"

#include "framework/log/c_log.h"
#include "sdk/services/cash_data.h"

namespace sdk {

bool WXSdkHandler::AdsIsReady() {
    CLog::Warning("微信广告实例未初始化");
    return false;
}

void WXSdkManager::OnNewEventOnlyOnce(std::string_view eventId, std::string_view jsonProperties) const {
    if (CashDataUtility::Instance().MarkReported(eventId)) return adsHandler->OnNewEvent(eventId, jsonProperties);
    CLog::Log(LogTAG::SDK, fmt::format("WX：单次上报事件[{}]已经上报过", eventId));
}

}  // namespace sdk
