#pragma once
#include "parking/parking.h"

namespace parking {

/// The strip of ads on the lower edge, once the player has come far enough. All windows stand on it.
struct Banner {
    static void Show();
    static void Hide();
    /// The share of the screen that it takes.
    static float Share();
};

}  // namespace parking
