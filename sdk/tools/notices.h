#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <string>
#include <string_view>

namespace sdk {

/// A notification that the system shows even if the application is closed.
struct NotifyData {
    std::string notifyId, content, startTimeStr;
    int repeatType = 0;
    std::string endTimeStr, title, imgUrl, mParams;
};
DESCRIBE(NotifyData, notifyId, content, startTimeStr, repeatType, endTimeStr, title, imgUrl, mParams)

/// Parameters of the notification that the player has opened the application with. Empty if there was none.
struct NotifyParams {
    std::string CM_TYPE, CM_ACTION, CM_DATAFIELD;
};

void CreateNotify(const NotifyData& notice);
void ClearNotify(std::string_view id);
NotifyParams GetNotifyParams();
/// Asks the player for the permission to show notifications if it is missing.
void CheckAllowedUserNotification();

}  // namespace sdk
