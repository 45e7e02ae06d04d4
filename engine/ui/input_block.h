#pragma once
#include "engine/core/hold.h"

namespace engine {

/// While any InputBlock exists, taps and keys reach nothing, neither widgets nor boards. Code that is about to show
/// something keeps one until it is visible:
///
///     const InputBlock block;
///     co_await RealSeconds(.2);
using InputBlock = Hold<struct Input_>;

}  // namespace engine
