#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the jar in which coins are saved for the player.
void RegisterJar();

}  // namespace watersort
