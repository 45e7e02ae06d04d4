/*
 * Translates between the notification structs and the platform's tool calls, with JSON as the
 * format in both directions.
 */
#include "sdk/tools/notices.h"

#include "engine/core/json.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"

namespace sdk {

using Tool = SDKToolOperations;

void CreateNotify(const NotifyData& notice) { Tool::GameShowDelayNotify(ToJson(notice).dump()); }
void ClearNotify(std::string_view id) { Tool::GameClearLocalNotify(id); }

NotifyParams GetNotifyParams() {
    const Payload sent(Tool::GetGlobeIntent());
    return {sent.Text("CM_TYPE"), sent.Text("CM_ACTION"), sent.Text("CM_DATAFIELD")};
}

// Only an answer of 0 leads to the prompt; any other value leaves the player undisturbed.
void CheckAllowedUserNotification() {
    if (Tool::IsAllowedUserNotificationStatic() == 0) Tool::ShowAllowedUserNotificationStatic();
}

}  // namespace sdk
