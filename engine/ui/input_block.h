#pragma once
#include "engine/core/hold.h"

namespace engine {

/// While one lives, whoever has it, no finger and no key reaches anything, neither a widget nor a board. Who is about
/// to show something has one until it is there:
///
///     const InputBlock block;
///     co_await RealSeconds(.2);
using InputBlock = Hold<struct Input_>;

}  // namespace engine
