#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Shuffles the colours. Every tube keeps its number of units. Tubes with several units of a single colour are left as
/// they are; if no pour would be possible then, only full ones are.
std::vector<Tube> Redeal(const std::vector<Tube>& tubes);

/// Moves colours in a shuffled list, so that more than three equal ones in a row are rare.
void BreakRuns(std::vector<Colour>& colours);

}  // namespace watersort
