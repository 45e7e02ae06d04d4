#pragma once
#include "parking/player/progress/challenge_data.h"

namespace parking {

/// The conditions under which challenges open, based on the player's record.
struct ChallengeUnlocks {
    static constexpr int firstOnes = 9;  ///< number of challenges to be won before the others open
    static constexpr int forHard = 10;   ///< number of wins that open the hard mode

    /// Returns how many of the challenges up to this id were won in normal mode.
    static int Won(int lastId = INT32_MAX);
    static bool IsAllOpen() { return Won(firstOnes) == firstOnes; }
    static bool IsHardOpen() { return Won() >= forHard; }
    /// Whether a player at this level can unlock any challenge with this much gold.
    static bool HasAffordable(int level, int gold);
};

}  // namespace parking
