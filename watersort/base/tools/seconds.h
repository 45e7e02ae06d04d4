#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Settings tell short times in milliseconds; what moves and waits takes seconds.
inline float ToSeconds(int milliseconds) { return float(milliseconds) / 1000; }

}  // namespace watersort
