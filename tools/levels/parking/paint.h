#pragma once
#include "tools/levels/parking/layout.h"

namespace levels::courtyard {

/// The one that is taken least often, or any of those.
int LeastTaken(const std::vector<int>& colours, const std::vector<int>& taken, Dice& dice);

/// Whether two cars touch, if only at a corner.
bool AreNear(const ParkedCar& one, const ParkedCar& other);

/// Neighbours differ; partners of a pattern are alike.
void Paint(Layout& layout, Pattern pattern, Dice& dice);

}  // namespace levels::courtyard
