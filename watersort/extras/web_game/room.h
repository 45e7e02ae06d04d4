#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the link to games on web pages.
void RegisterWebGame();

}  // namespace watersort
