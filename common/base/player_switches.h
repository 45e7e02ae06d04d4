#pragma once
#include "common/common.h"

namespace common {

/// The player's switch for sounds and music, the same one in all windows that show it.
struct SoundSwitch {
    static bool IsOn();
    static void Turn();
};

/// The player's switch for vibration. Turned on, it is felt at once.
struct VibrationSwitch {
    static bool IsOn();
    static void Turn();
};

}  // namespace common
