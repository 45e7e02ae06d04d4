#pragma once
#include "engine/core/hold.h"
#include "parking/parking.h"

namespace parking {

/// Taps reach nothing.
using InputBlock = Hold<struct Input_>;
/// The yard stands still; cars on the road drive on.
using YardPause = Hold<struct Yard_>;

}  // namespace parking
