#pragma once
#include "engine/scene/object.h"
#include "parking/parking.h"

namespace parking {

/// The strip of ads on the lower edge, once the player has come far enough.
struct Banner {
    static void Show();
    /// The share of the screen that it takes.
    static float Share();
    /// A frame around the yard stands on it.
    static void PutAbove(Object& frame);
};

}  // namespace parking
