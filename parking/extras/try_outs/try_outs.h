#pragma once
#include "parking/level/play/next_level.h"

namespace parking {

/// Courtyards are lent for some levels: a rule on the player's record.
class TryOuts {
public:
    /// Between two levels. True when something is offered or has to be given back.
    static bool Offer(NextLevel::From from, int skin);

    static void Begin(int skin);
    static void GiveBack();

private:
    static int NextOnOffer();
};

}  // namespace parking
