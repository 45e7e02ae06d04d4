#pragma once
#include "engine/core/math.h"
#include "parking/parking.h"

#include <optional>

namespace parking {

/// Where a finger sends a car whose front is seen in the direction `axis`: 1 forwards, -1 back. None as long as the
/// finger has hardly moved, or goes across the car.
std::optional<int> WayOfSwipe(Vec2 movement, Vec2 axis, float start);

}  // namespace parking
