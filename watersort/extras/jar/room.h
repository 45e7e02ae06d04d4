#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// What is in the jar of coins, and how it is paid out.
void RegisterJar();

}  // namespace watersort
