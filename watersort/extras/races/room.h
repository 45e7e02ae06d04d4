#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Races over a few levels, and the championship.
void RegisterRaces();

}  // namespace watersort
