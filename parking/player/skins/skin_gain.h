#pragma once
#include "parking/parking.h"

namespace parking {

/// The player gets a new skin: it is his, counted and reported.
void GainSkin(int skin);

}  // namespace parking
