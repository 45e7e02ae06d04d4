#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <string>
#include <string_view>

namespace sdk {

/// A notice that the system shows while the application may be closed.
struct NotifyData {
    std::string notifyId, content, startTimeStr;
    int repeatType = 0;
    std::string endTimeStr, title, imgUrl, mParams;
};
DESCRIBE(NotifyData, notifyId, content, startTimeStr, repeatType, endTimeStr, title, imgUrl, mParams)

/// What the notice carried through which the player has opened the application; empty when he came by himself.
struct NotifyParams {
    std::string CM_TYPE, CM_ACTION, CM_DATAFIELD;
};

void CreateNotify(const NotifyData& notice);
void ClearNotify(std::string_view id);
NotifyParams GetNotifyParams();
/// Asks the player for the permission when it is missing.
void CheckAllowedUserNotification();

}  // namespace sdk
