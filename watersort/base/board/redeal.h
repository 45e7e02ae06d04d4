#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Deals the colours anew. Every tube keeps as many units as it has; tubes with several units of a single colour stay
/// as they are, if that can leave a pour; otherwise only full ones do.
std::vector<Tube> Redeal(const std::vector<Tube>& tubes);

/// Moves colours in a mixed list, so that hardly ever more than three equal ones follow each other.
void BreakRuns(std::vector<Colour>& colours);

}  // namespace watersort
