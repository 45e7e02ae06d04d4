#pragma once
#include "common/common.h"
#include "framework/screens/base_ui.h"

namespace common {

/// Moves a screen into an object on a page of another screen, and makes it fill that object. The other screen passes
/// the object as the first argument. Called by OnCreate().
void MoveIntoHost(BaseUI& screen);

}  // namespace common
