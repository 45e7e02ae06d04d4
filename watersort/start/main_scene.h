#pragma once
#include "watersort/base/tools/registering.h"

namespace watersort {

/// Makes the object from which the game starts.
void BuildMainScene();

}  // namespace watersort
