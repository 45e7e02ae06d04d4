#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Chapters of a season, whose levels uncover pictures.
void RegisterSeasons();

}  // namespace watersort
