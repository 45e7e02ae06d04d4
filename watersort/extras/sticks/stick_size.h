#pragma once
#include "watersort/level/tubes/cup_layout.h"

#include <vector>

namespace watersort {

/// The size of a bead's image in pixels. Beads are shown in this size or smaller.
constexpr Vec2 beadSize{128, 112};

/// The dimensions of a stick, in the units of beadSize.
struct StickSize {
    float height = 0;  ///< of the whole stick: the foot, all beads and a little rod above them
    float foot = 0;    ///< height of the foot, below the lowest bead
    float pitch = 0;   ///< distance from one bead to the next
    float hover = 0;   ///< height above the foot of the bead that is held highest
};
StickSize SizeOfStick(int capacity);

/// Arranges the sticks on the board, as large as `room` allows, with space above them for lifted beads. `lines` holds
/// the number of sticks in each line, and `capacity` is the number of beads on each stick.
CupLayout LayOutSticks(Vec2 room, const std::vector<int>& lines, int capacity);

}  // namespace watersort
