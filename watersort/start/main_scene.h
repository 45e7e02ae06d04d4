#pragma once
#include "watersort/base/tools/registering.h"

namespace watersort {

/// Creates the object that loads and starts the game.
void BuildMainScene();

}  // namespace watersort
