#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the lip balm series, which is played beside the path.
void RegisterBalms();

}  // namespace watersort
