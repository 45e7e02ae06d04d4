#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the event in which some levels of the path bring a gift.
void RegisterGifts();

}  // namespace watersort
