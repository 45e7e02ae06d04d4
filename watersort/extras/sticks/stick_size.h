#pragma once
#include "watersort/level/tubes/cup_layout.h"

#include <vector>

namespace watersort {

/// A bead as it is drawn, and the largest it may be shown.
constexpr Vec2 beadSize{128, 112};

/// The measures of a stick, in units in which its beads have their drawn size.
struct StickSize {
    float height = 0;  ///< enough for all beads, a little rod above them, and the foot
    float foot = 0;    ///< below the lowest bead
    float pitch = 0;   ///< from one bead to the next
    float hover = 0;   ///< from the foot to the bead that is held highest
};
StickSize SizeOfStick(int capacity);

/// As large as the longest line and the height allow, with room above for beads in the hand.
CupLayout LayOutSticks(Vec2 room, const std::vector<int>& lines, int capacity);

}  // namespace watersort
