#pragma once
#include "engine/core/hold.h"
#include "framework/framework.h"

namespace framework {

/// Pauses the game while at least one instance exists: its time, its sounds, and the playing time in the statistics. A
/// screen can hold one while it is open:
///
///     WhileOpen<PauseHold>();
using PauseHold = Hold<struct Game_>;

}  // namespace framework
