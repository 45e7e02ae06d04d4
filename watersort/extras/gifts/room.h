#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Levels of the path that bring a present.
void RegisterGifts();

}  // namespace watersort
