#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// A series of balm tubes that wait beside the path.
void RegisterBalms();

}  // namespace watersort
