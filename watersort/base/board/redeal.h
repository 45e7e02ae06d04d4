#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Returns the tubes with shuffled colours. Every tube keeps its number of units. Tubes that already hold several units
/// of a single colour don't change; if no pour would be possible then, only full ones don't.
std::vector<Tube> Redeal(const std::vector<Tube>& tubes);

/// Moves colours in a shuffled list, so that more than three equal ones in a row are rare.
void BreakRuns(std::vector<Colour>& colours);

}  // namespace watersort
