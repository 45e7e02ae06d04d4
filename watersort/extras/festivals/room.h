#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the festivals of New Year and Valentine's Day, which have their own levels and gifts.
void RegisterFestivals();

}  // namespace watersort
