#pragma once
#include "common/common.h"
#include "framework/screens/base_ui.h"

namespace common {

/// For screens that lie on a page of another one, which hands them their place as the first argument: moves the screen
/// there and lets it fill it. Called by OnCreate.
void MoveIntoHost(BaseUI& screen);

}  // namespace common
