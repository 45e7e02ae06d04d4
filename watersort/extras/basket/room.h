#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The gardener's basket: props for coins or for a video.
void RegisterBasket();

}  // namespace watersort
