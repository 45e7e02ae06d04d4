#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The way to a game on the platform's web pages.
void RegisterWebGame();

}  // namespace watersort
