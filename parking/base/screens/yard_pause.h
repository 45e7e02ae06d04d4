#pragma once
#include "engine/core/hold.h"
#include "parking/parking.h"

namespace parking {

/// The yard stands still; cars on the road drive on.
using YardPause = Hold<struct Yard_>;

}  // namespace parking
