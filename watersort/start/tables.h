#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// All that designers tune, read once when the game starts. False, with a line, when the settings are missing: no game
/// can run without them. What else is missing stays empty.
bool ReadTables();

}  // namespace watersort
