#pragma once
#include "tools/levels/parking/layout.h"

namespace levels::courtyard {

/// Returns the colour that is taken least often. If there are several, chance decides.
int LeastTaken(const std::vector<int>& colours, const std::vector<int>& taken, Dice& dice);

/// Whether two cars touch, if only at a corner.
bool AreNear(const ParkedCar& one, const ParkedCar& other);

/// Gives neighbours different colours, and the partners of a pattern the same one.
void Paint(Layout& layout, Pattern pattern, Dice& dice);

}  // namespace levels::courtyard
