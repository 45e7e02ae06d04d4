#pragma once
#include "watersort/base/tools/registering.h"

namespace watersort {

/// Creates the object from which the game starts.
void BuildMainScene();

}  // namespace watersort
