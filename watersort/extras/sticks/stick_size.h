#pragma once
#include "watersort/level/tubes/cup_layout.h"

#include <vector>

namespace watersort {

/// The size of a bead's image, and the largest size at which it is shown.
constexpr Vec2 beadSize{128, 112};

/// The dimensions of a stick, in units in which a bead has the size above.
struct StickSize {
    float height = 0;  ///< enough for all beads, a little rod above them, and the foot
    float foot = 0;    ///< below the lowest bead
    float pitch = 0;   ///< from one bead to the next
    float hover = 0;   ///< from the foot to the bead that is held highest
};
StickSize SizeOfStick(int capacity);

/// Lays out sticks as large as the longest line and the height allow, with space above them for lifted beads.
CupLayout LayOutSticks(Vec2 room, const std::vector<int>& lines, int capacity);

}  // namespace watersort
