#pragma once
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// Schedules a notification, which the desktop shows even if the application isn't running. `record` is a NotifyData as
/// JSON, with a time like "2027-01-31 18:00:00". It replaces a notification with the same id.
void PlanNotice(std::string_view record);
void CancelNotice(std::string_view id);

}  // namespace sdk
