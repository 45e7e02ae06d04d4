#pragma once
#include "engine/core/hold.h"
#include "parking/parking.h"

namespace parking {

/// Pauses the yard while at least one instance exists. Cars on the road keep driving.
using YardPause = Hold<struct Yard_>;

}  // namespace parking
