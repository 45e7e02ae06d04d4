#pragma once
#include "sdk/tools/sdk_tool_manager.h"
#include "sorting/sorting.h"

namespace sorting {

/// How strongly a phone vibrates.
enum class Vibration { Low, Middle, High };

/// Vibrates the device if the player has switched vibration on. If `milliseconds` is 0, the duration depends on the
/// strength.
inline void Vibrate(Vibration strength, int milliseconds = 0) {
    constexpr int usual[] = {20, 40, 60};
    SDKToolManager::Instance().VibrateStatic_Override(milliseconds > 0 ? milliseconds : usual[int(strength)],
                                                      int(strength));
}

}  // namespace sorting
