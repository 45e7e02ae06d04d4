#pragma once
#include "parking/level/play/next_level.h"

namespace parking {

/// Lends courtyards to the player for some levels.
class TryOuts {
public:
    /// Called between two levels. Returns true if it offers a courtyard or the end of a loan has come.
    static bool Offer(NextLevel::From from, int skin);

    static void Begin(int skin);
    static void GiveBack();

private:
    static int NextOnOffer();
};

}  // namespace parking
