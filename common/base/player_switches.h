#pragma once
#include "common/common.h"

namespace common {

/// The player's switch for sound and music, shared by all windows that show it.
struct SoundSwitch {
    static bool IsOn();
    static void Turn();
};

/// The player's switch for vibration. Switching it on vibrates once.
struct VibrationSwitch {
    static bool IsOn();
    static void Turn();
};

}  // namespace common
