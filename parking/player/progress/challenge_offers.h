#pragma once
#include "parking/player/progress/challenge_data.h"

namespace parking {

/// What opens which challenges: rules on the player's record.
struct ChallengeGates {
    static constexpr int firstOnes = 9;  ///< to be won before the others open
    static constexpr int forHard = 10;   ///< to be won before the hard mode opens

    /// So many are won in the usual mode, of those up to that number.
    static int Won(int lastId = INT32_MAX);
    static bool IsAllOpen() { return Won(firstOnes) == firstOnes; }
    static bool IsHardOpen() { return Won() >= forHard; }
    /// One can be bought with the gold that the player has.
    static bool HasAffordable(int level, int gold);
};

}  // namespace parking
