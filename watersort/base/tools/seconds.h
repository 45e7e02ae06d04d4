#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Converts a time from the settings, which contain milliseconds, to the seconds used by animations and timers.
inline float ToSeconds(int milliseconds) { return float(milliseconds) / 1000; }

}  // namespace watersort
