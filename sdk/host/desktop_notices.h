#pragma once
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// The desktop shows the notice when its time has come, whether the application runs or not. `record` is a NotifyData
/// whose time is written as "2027-01-31 18:00:00". It takes the place of one with the same id.
void PlanNotice(std::string_view record);
void CancelNotice(std::string_view id);

}  // namespace sdk
