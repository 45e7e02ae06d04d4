#pragma once
#include "parking/level/play/next_level.h"

namespace parking {

/// Lends courtyard skins to the player for some levels.
class TryOuts {
public:
    /// Called between two levels. Opens a screen and returns true if a courtyard skin is offered or has to be returned.
    static bool Offer(NextLevel::From from, int skin);

    static void Begin(int skin);
    static void GiveBack();

private:
    static int NextOnOffer();
};

}  // namespace parking
