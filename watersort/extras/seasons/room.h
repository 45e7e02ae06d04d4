#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Registers the seasons, whose levels uncover pictures.
void RegisterSeasons();

}  // namespace watersort
