#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the festivals of New Year and Valentine's Day, which have their own levels and gifts. Called when the
/// player enters the game.
void RegisterFestivals();

}  // namespace watersort
