#pragma once
#include "engine/core/hold.h"
#include "framework/framework.h"

namespace framework {

/// The game stands still as long as one of these lives, whoever has it: its time, its sounds, and what the statistics
/// count as played. They hear of it by themselves. A screen has one for as long as it is open:
///
///     WhileOpen<StandStill>();
using StandStill = Hold<struct Game_>;

}  // namespace framework
