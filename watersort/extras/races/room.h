#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the races over a few levels, and the championship.
void RegisterRaces();

}  // namespace watersort
