#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Deals the colours anew. Every tube keeps as many units as it has; tubes with several units of a single colour stay
/// as they are. If that leaves no pour, some units change places until there is one; if need be, only full tubes stay.
std::vector<Tube> Redeal(std::vector<Tube> tubes);

/// Moves colours in a mixed list, so that hardly ever more than three equal ones follow each other.
void BreakRuns(std::vector<Colour>& colours);

}  // namespace watersort
